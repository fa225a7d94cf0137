import { CommonActions, type NavigationProp, type ParamListBase, StackActions } from '@react-navigation/native'
import { PureComponent } from 'react'
import { StyleSheet, View } from 'react-native'
import { CustomNavbar } from './CustomNavbar'
import { PlainScene } from './PlainScene'
import type { ModalRoute, SceneProps, SceneRoute, Screen } from './SceneRoute'
import { sceneHooks } from './sceneHooks'

interface Props {
  row: SceneRoute | ModalRoute
  navigation: NavigationProp<ParamListBase>
  route: { key: string; name: string; params?: object }
  /** Lies over the screen below, which stays visible while the screen's script is on its way. */
  isOverlay?: boolean
}

interface State {
  Screen: Screen | null
  failed: boolean
}

const loaded = new Map<string, Screen>()

/** Loads a scene's screen when it is first opened and hands it the scene's parameters. */
export class SceneHost extends PureComponent<Props, State> {
  state: State = { Screen: this.props.row.component ?? loaded.get(this.props.row.key) ?? null, failed: false }
  private gone = false

  private scene: SceneProps['scene'] = {
    setParams: (params) => {
      const { navigation, route } = this.props
      if (!this.gone) navigation.dispatch({ ...CommonActions.setParams(params), source: route.key })
    },
    leave: () => {
      const { navigation, route } = this.props
      if (!this.scene.isOpen()) return
      navigation.dispatch({ ...StackActions.pop(), source: route.key, target: navigation.getState().key })
    },
    isOpen: () => this.props.navigation.getState().routes.some(({ key }) => key === this.props.route.key),
  }

  componentDidMount() {
    if (this.state.Screen || !this.props.row.load) sceneHooks.mounted(this.props.route.key)
    else this.load()
  }

  componentDidUpdate(_: Props, before: State) {
    if (this.state.Screen && !before.Screen) sceneHooks.mounted(this.props.route.key)
  }

  componentWillUnmount() {
    this.gone = true
    sceneHooks.unmounted(this.props.route.key)
  }

  private load = () => {
    const { row } = this.props
    this.setState({ failed: false })
    row.load?.().then(
      (Screen) => {
        loaded.set(row.key, Screen)
        if (!this.gone) this.setState({ Screen })
      },
      () => this.gone || this.setState({ failed: true }), // offline, with the screen's script not fetched yet
    )
  }

  render() {
    const { row, route, isOverlay } = this.props
    const { Screen, failed } = this.state
    if (isOverlay && !Screen && row.load && !failed) return null
    return (
      <View style={styles.scene}>
        {'showHeader' in row && row.showHeader && <CustomNavbar {...row} {...route.params} />}
        {Screen ? (
          <Screen {...route.params} scene={this.scene} />
        ) : (
          <PlainScene sceneKey={row.key} unbuilt={!row.load} failed={failed} onRetry={this.load} />
        )}
      </View>
    )
  }
}

const styles = StyleSheet.create({ scene: { flex: 1 } })
