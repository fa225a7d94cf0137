import {
  CommonActions,
  type EventArg,
  type NavigationAction,
  type NavigationProp,
  type ParamListBase,
  StackActions,
} from '@react-navigation/native'
import { PureComponent } from 'react'
import { StyleSheet, View } from 'react-native'
import { recordCrashError } from '@/core/analytics'
import { Router } from '@/navigation/Router'
import type { ModalRoute, SceneProps, SceneRoute, Screen } from '@/navigation/SceneRoute'
import { onceArrived } from '@/platform/browserHistory'
import { Signal } from '@/platform/signal'
import { Colors } from '@/theme/Colors'
import { CustomNavbar } from './CustomNavbar'
import { isBrowserJump } from './historyRouter'
import { LongWait } from './LongWait'
import { PlainScene } from './PlainScene'
import { type SceneHandlers, sceneHooks } from './sceneHooks'
import { openingLater } from './sceneNavigator'
import { fetchScreen, screenOf } from './screens'

interface Props {
  row: SceneRoute | ModalRoute
  navigation: NavigationProp<ParamListBase>
  route: { key: string; name: string; params?: object }
  /** Lies over the screen below, which stays visible while the screen's script is on its way. */
  isOverlay?: boolean
}

interface State {
  Screen: Screen | null
  /** The screen's script can't be had. */
  failed: boolean
  /** The screen has failed while it was drawn. */
  crashed: boolean
}

/** What the screen asks to be told. */
const noHandlers = () => ({
  enter: new Signal<void>(),
  exit: new Signal<void>(),
  sight: new Signal<boolean>(),
  back: [] as (() => boolean)[],
})

/** Loads a scene's screen when it is first opened and hands it the scene's parameters. */
export class SceneHost extends PureComponent<Props, State> {
  state: State = { Screen: screenOf(this.props.row), failed: false, crashed: false }
  private gone = false
  private on = noHandlers()
  private handlers: SceneHandlers = {
    hasDarkBar: 'showHeader' in this.props.row && (this.props.row.iconColor ?? 'white') === 'white',
    enter: () => this.on.enter.emit(),
    exit: () => this.on.exit.emit(),
    sight: (isInSight) => this.on.sight.emit(isInSight),
  }
  private unsubscribe: (() => void) | null = null

  private scene: SceneProps['scene'] = {
    setParams: (params) => {
      const { navigation, route } = this.props
      // A closed scene is there until it has slid out.
      if (!this.gone && this.scene.isOpen())
        navigation.dispatch({ ...CommonActions.setParams(params), source: route.key })
    },
    leave: () => {
      const { navigation, route } = this.props
      if (!this.scene.isOpen()) return
      navigation.dispatch({ ...StackActions.pop(), source: route.key, target: navigation.getState().key })
    },
    isOpen: () => this.props.navigation.getState().routes.some(({ key }) => key === this.props.route.key),
    onEnter: (handler) => this.on.enter.subscribe(handler),
    onExit: (handler) => this.on.exit.subscribe(handler),
    onSight: (handler) => this.on.sight.subscribe(handler),
    onBack: (handler) => {
      this.props.navigation.setOptions({ gestureEnabled: false }) // a swipe would have closed it before it can ask
      this.on.back = [handler, ...this.on.back]
      return () => {
        this.on.back = this.on.back.filter((other) => other !== handler)
      }
    },
  }

  componentDidMount() {
    this.unsubscribe = this.props.navigation.addListener('beforeRemove', this.askScreen)
    if (this.state.Screen || !this.props.row.load) sceneHooks.mounted(this.props.route.key, this.handlers)
    else this.load()
  }

  componentDidUpdate(_: Props, before: State) {
    const isThere = ({ Screen, crashed }: State) => !!Screen && !crashed
    if (isThere(this.state) && !isThere(before)) sceneHooks.mounted(this.props.route.key, this.handlers)
  }

  static getDerivedStateFromError = (): Partial<State> => ({ crashed: true })

  componentDidCatch(error: unknown) {
    recordCrashError(error, `Scene ${this.props.row.key}`)
    // They belong to the screen that is gone; the next one brings its own.
    this.on = noHandlers()
    sceneHooks.unmounted(this.props.route.key)
  }

  componentWillUnmount() {
    this.gone = true
    this.unsubscribe?.()
    sceneHooks.unmounted(this.props.route.key)
  }

  private askScreen = (event: EventArg<'beforeRemove', true, { action: NavigationAction }>) => {
    const { action } = event.data
    const isJump = isBrowserJump(action)
    // Whatever else closes the scene was decided by the app.
    if (!this.on.back.length || !(isJump || action.type === 'GO_BACK')) return
    // The browser has gone back already. Its history is put right along with a change made at once, not with a later one;
    // a popup opened at once would take the scene's place there. After several steps the browser returns by itself.
    const isAnswered = () => this.on.back.some((handler) => handler())
    if (!openingLater(isAnswered, isJump ? onceArrived : undefined)) return
    event.preventDefault()
    if (!isJump && this.scene.isOpen()) this.scene.setParams({})
  }

  private goBack = () => {
    if (this.props.navigation.getState().routes.length > 1) this.scene.leave()
    else Router.reset('main')
  }

  private retry = () => {
    if (this.state.crashed) this.setState({ crashed: false })
    else this.load()
  }

  private load = () => {
    const { row } = this.props
    this.setState({ failed: false })
    fetchScreen(row).then(
      (Screen) => this.gone || this.setState({ Screen }),
      () => this.gone || this.setState({ failed: true }), // offline, with the screen's script not fetched yet
    )
  }

  render() {
    const { row, route, isOverlay } = this.props
    const { key, ...look } = row
    const { Screen, failed, crashed } = this.state
    if (!Screen && row.load && !failed) return <LongWait /> // over the scene before
    return (
      <View style={[styles.scene, !isOverlay && styles.page]}>
        {'showHeader' in look && look.showHeader && !crashed && (
          <CustomNavbar {...look} {...route.params} scene={this.scene} />
        )}
        {Screen && !crashed ? (
          <Screen {...route.params} scene={this.scene} />
        ) : (
          <PlainScene
            sceneKey={key}
            onRetry={failed || crashed ? this.retry : undefined}
            onBack={'isTab' in row && row.isTab ? undefined : this.goBack}
          />
        )}
      </View>
    )
  }
}

const styles = StyleSheet.create({ scene: { flex: 1 }, page: { backgroundColor: Colors.white } })
