import {
  CommonActions,
  type EventArg,
  type NavigationAction,
  type NavigationProp,
  type ParamListBase,
  StackActions,
} from '@react-navigation/native'
import type { SceneProps } from '@/navigation/SceneRoute'
import { onceArrived } from '@/platform/browserHistory'
import { Signal } from '@/platform/signal'
import { isBrowserJump } from './historyRouter'
import { sceneHooks } from './sceneHooks'
import { openingLater } from './sceneNavigator'

/** What the router says of an open scene. */
export interface Opening {
  navigation: NavigationProp<ParamListBase>
  route: { key: string; name: string; params?: object }
}

const isOpen = ({ navigation, route }: Opening) => navigation.getState().routes.some(({ key }) => key === route.key)

/** Closes the scene and no other, unless it has closed. */
export function leave(opening: Opening) {
  const { navigation, route } = opening
  if (!isOpen(opening)) return
  navigation.dispatch({ ...StackActions.pop(), source: route.key, target: navigation.getState().key })
}

/** An open scene: what its screen can do with it, and what the screen asks to be told of it. */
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

  /** The screen's own end of it. */
  forScreen: SceneProps['scene'] = {
    setParams: (params) => {
      const { navigation, route } = this.opening()
      // A closed scene is there until it has slid out.
      if (this.hasScreen && this.forScreen.isOpen())
        navigation.dispatch({ ...CommonActions.setParams(params), source: route.key })
    },
    leave: () => leave(this.opening()),
    isOpen: () => isOpen(this.opening()),
    onEnter: this.enter.subscribe,
    onExit: this.exit.subscribe,
    onSight: this.sight.subscribe,
    onBack: (handler) => {
      this.opening().navigation.setOptions({ gestureEnabled: false }) // a swipe would have closed it before it can ask
      this.back = [handler, ...this.back]
      return () => {
        this.back = this.back.filter((other) => other !== handler)
      }
    },
  }

  /** The screen is there, until the returned function is called. */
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
    // Whatever else closes the scene was decided by the app.
    if (!this.back.length || !(isJump || action.type === 'GO_BACK')) return
    // The browser has gone back already. Its history is put right along with a change made at once, not with a later one;
    // a popup opened at once would take the scene's place there. After several steps the browser returns by itself.
    const isAnswered = () => this.back.some((handler) => handler())
    if (!openingLater(isAnswered, isJump ? onceArrived : undefined)) return
    event.preventDefault()
    if (!isJump) this.forScreen.setParams({})
  }
}
