import { type ScrollViewInstance, TextInput } from 'react-native'

/** Scrolls the focused field above the keyboard, with a gap below it. */
export function showFocusedField(list: ScrollViewInstance | null) {
  const field = TextInput.State.currentlyFocusedInput()
  if (field) list?.scrollResponderScrollNativeHandleToKeyboard(field, 110, true)
}
