import { Keyboard, Platform } from 'react-native'
import type { KeyboardWatch } from './keyboard.types'

const [SHOW, HIDE] =
  Platform.OS === 'ios'
    ? (['keyboardWillShow', 'keyboardWillHide'] as const)
    : (['keyboardDidShow', 'keyboardDidHide'] as const)

export const keyboard: KeyboardWatch = {
  subscribe(onShow, onHide) {
    const subscriptions = [
      Keyboard.addListener(SHOW, (event) => onShow(event.endCoordinates.height)),
      Keyboard.addListener(HIDE, onHide),
    ]
    return () => {
      for (const subscription of subscriptions) subscription.remove()
    }
  },
  dismiss: () => Keyboard.dismiss(),
}
