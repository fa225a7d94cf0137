import {
  CommonActions,
  type EventArg,
  type NavigationAction,
  type NavigationProp,
  type ParamListBase,
  StackActions,
} from '@react-navigation/native'
import type { SceneProps } from '@/navigation/SceneRoute'
import { afterHistoryStep } from '@/platform/browserHistory'
import { Signal } from '@/platform/signal'
import { isBrowserJump } from './historyRouter'
import { sceneHooks } from './sceneHooks'
import { openingLater } from './sceneNavigator'

/** The props of an open scene from React Navigation. */
export interface Opening {
  navigation: NavigationProp<ParamListBase>
  route: { key: string; name: string; params?: object }
}

const isOpen = ({ navigation, route }: Opening) => navigation.getState().routes.some(({ key }) => key === route.key)

/** Closes only this scene. Does nothing if it is already closed. */
export function leave(opening: Opening) {
  const { navigation, route } = opening
  if (!isOpen(opening)) return
  navigation.dispatch({ ...StackActions.pop(), source: route.key, target: navigation.getState().key })
}

/** An open scene. Its screen controls it and subscribes to its events with `forScreen`. */
export class OpenScene {
  private enter = new Signal<void>()
  private exit = new Signal<void>()
  private sight = new Signal<boolean>()
  private back: (() => boolean)[] = []
  private hasScreen = false

  constructor(
    private readonly opening: () => Opening,
    private readonly hasDarkBar: boolean,
  ) {}

  /** The screen's `scene` prop. */
  forScreen: SceneProps['scene'] = {
    setParams: (params) => {
      const { navigation, route } = this.opening()
      // A closed scene stays mounted until it has slid out.
      if (this.hasScreen && this.forScreen.isOpen())
        navigation.dispatch({ ...CommonActions.setParams(params), source: route.key })
    },
    leave: () => leave(this.opening()),
    isOpen: () => isOpen(this.opening()),
    onEnter: this.enter.subscribe,
    onExit: this.exit.subscribe,
    onVisibleChange: this.sight.subscribe,
    onBack: (handler) => {
      // A swipe would close the scene before the handler is called.
      this.opening().navigation.setOptions({ gestureEnabled: false })
      this.back = [handler, ...this.back]
      return () => {
        this.back = this.back.filter((other) => other !== handler)
      }
    },
  }

  /** Called when the screen has mounted. The returned function is called when it unmounts. */
  begin = () => {
    const { navigation, route } = this.opening()
    const unsubscribe = navigation.addListener('beforeRemove', this.askScreen)
    this.hasScreen = true
    sceneHooks.mounted(route.key, {
      hasDarkBar: this.hasDarkBar,
      enter: () => this.enter.emit(),
      exit: () => this.exit.emit(),
      sight: (isInSight) => this.sight.emit(isInSight),
    })
    return () => {
      this.hasScreen = false
      unsubscribe()
      sceneHooks.unmounted(route.key)
    }
  }

  private askScreen = (event: EventArg<'beforeRemove', true, { action: NavigationAction }>) => {
    const { action } = event.data
    const isJump = isBrowserJump(action)
    // Only the user's way back can be stopped; everything else that closes a scene was decided by the app.
    if (!this.back.length || !(isJump || action.type === 'GO_BACK')) return
    // The browser has already gone back. If a handler keeps the scene open, the browser must return to it: after one
    // step the `setParams` below causes that, after several steps it happens by itself. A popup that the handler opens
    // waits until then, or it would take the scene's place in the browser's history.
    const keepsOpen = () => this.back.some((handler) => handler())
    if (!openingLater(keepsOpen, isJump ? afterHistoryStep : undefined)) return
    event.preventDefault()
    if (!isJump) this.forScreen.setParams({})
  }
}
