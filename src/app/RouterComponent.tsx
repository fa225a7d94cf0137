import { type BottomTabScreenProps, createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { DefaultTheme, NavigationContainer, type ParamListBase } from '@react-navigation/native'
import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack'
import { Component } from 'react'
import { type LayoutChangeEvent, StyleSheet } from 'react-native'
import type { ConnectedProps } from 'react-redux'
import { readDeepLinkBranch } from '@/app/links'
import { ImageZoom } from '@/components/overlays/ImageZoom'
import { setFullHeight } from '@/core/AppConstants'
import { ProgressUploadContents } from '@/entries/ProgressUploadContents'
import { hasWaitingScenes, Router } from '@/navigation/Router'
import type { ModalRoute, SceneRoute } from '@/navigation/SceneRoute'
import { PushNotification } from '@/notifications/banner/PushNotification'
import { NotificationHandler } from '@/notifications/NotificationHandler'
import { browserHistory } from '@/platform/browserHistory'
import { hostApp } from '@/platform/hostApp'
import { hiddenTab, sceneTransition } from '@/platform/sceneTransition'
import { screen } from '@/platform/screen'
import { splash } from '@/platform/splash'
import { TapFilter } from '@/platform/TapFilter'
import { goToPrevStackKey, setFirstStackKey } from '@/session/tabHistory'
import { UserDataStorage } from '@/session/UserDataStorage'
import { reduceUserData } from '@/store/ActionCreators'
import { connect } from '@/store/connect'
import { Colors } from '@/theme/Colors'
import { CustomStatusBar } from './CustomStatusBar'
import { fetchLikelyScenes } from './fetchAhead'
import { historyRouter } from './historyRouter'
import { LowerEdge } from './LowerEdge'
import { modalScenes, rootScenes } from './modalScenes'
import { getFirstTabbedScene, getScenes } from './Routes'
import { SceneHost } from './SceneHost'
import { acceptsTap, container, goBack, reportShownScene, sceneNavigator } from './sceneNavigator'
import { screenOf } from './screens'
import { TabBar } from './TabBar'

const Stack = createStackNavigator()
const Tab = createBottomTabNavigator()

const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: Colors.white } }

const cardOptions: StackNavigationOptions = {
  ...sceneTransition,
  headerShown: false,
  cardStyle: { flex: 1, backgroundColor: 'transparent' }, // without flex, lists in the browser neither scroll nor recycle
}
const overlayOptions: StackNavigationOptions = {
  presentation: 'transparentModal',
  animation: 'none', // overlays come and go by their own animation
  gestureEnabled: false,
}

function isShownTab({ route, navigation }: BottomTabScreenProps<ParamListBase>) {
  const { routes, index } = navigation.getState()
  return routes[index]?.key === route.key
}

const Tabs = () => (
  <Tab.Navigator
    initialRouteName={getFirstTabbedScene() ?? undefined}
    backBehavior="history"
    screenOptions={(tab) => ({
      headerShown: false,
      animation: 'none',
      lazy: true,
      sceneStyle: isShownTab(tab) ? undefined : hiddenTab,
    })}
    tabBar={(props) => <TabBar {...props} />}
  >
    {getScenes(true).map((row) => (
      <Tab.Screen key={row.key} name={row.key}>
        {(props) => <SceneHost row={row} {...props} />}
      </Tab.Screen>
    ))}
  </Tab.Navigator>
)

const stackedScene = (row: SceneRoute | ModalRoute, gestureEnabled?: boolean) => (
  // The scene before stays in sight until this one can draw.
  <Stack.Screen
    key={row.key}
    name={row.key}
    options={() => ({ gestureEnabled, detachPreviousScreen: !!screenOf(row) })}
  >
    {(props) => <SceneHost row={row} {...props} />}
  </Stack.Screen>
)

const overlay = (row: ModalRoute) => (
  <Stack.Screen key={row.key} name={row.key} options={overlayOptions}>
    {(props) => <SceneHost row={row} isOverlay {...props} />}
  </Stack.Screen>
)

/** So long at most the first scene is waited for. */
const SPLASH = 3000
/** Until then it loads its pictures. */
const FIRST_SCREEN = 2000

const bound = connect(null, { reduceUserData })

/** The app's frame: the tree of scenes, and above it what stays mounted for the app's whole life. */
class Shell extends Component<ConnectedProps<typeof bound>> {
  private unsubscribeFromBranch: (() => void) | null = null
  private unsubscribeFromBack: (() => void) | null = null
  private startTimer?: ReturnType<typeof setTimeout>
  private splashTimer?: ReturnType<typeof setTimeout>
  private aheadTimer?: ReturnType<typeof setTimeout>
  private largestHeight = 0

  componentDidMount() {
    setFirstStackKey()
    const session = UserDataStorage.getData()
    if (session) this.props.reduceUserData(session)
    this.unsubscribeFromBranch = readDeepLinkBranch()
  }

  componentWillUnmount() {
    clearTimeout(this.startTimer)
    clearTimeout(this.splashTimer)
    clearTimeout(this.aheadTimer)
    Router.setNavigator(null)
    this.unsubscribeFromBranch?.()
    this.unsubscribeFromBranch = null
    this.unsubscribeFromBack?.()
  }

  private handleBackPress = () => {
    if (!Router.currentScene.startsWith('_')) return goBack()
    goToPrevStackKey()
    return true
  }

  private handleReady = () => {
    reportShownScene()
    if (hasWaitingScenes()) this.splashTimer = setTimeout(splash.hide, SPLASH)
    else splash.hide()
    this.startTimer = setTimeout(() => {
      // Only now: the library listens to the back key too, and who comes last is asked first.
      this.unsubscribeFromBack = hostApp.onBack(this.handleBackPress)
      // The browser's history takes note of the first tab before a waiting scene opens above it.
      Router.setNavigator(sceneNavigator)
      if (container.getRootState()?.routes.length === 1) splash.hide() // what waited was a tab: it doesn't slide in
      this.aheadTimer = setTimeout(fetchLikelyScenes, FIRST_SCREEN)
    }, 0)
  }

  /** A scene that waited for the shell is the first to be seen, once it has slid in. */
  private handleTransitionEnd = ({ target }: { target?: string }) => {
    if (!this.splashTimer || target !== container.getRootState()?.routes.at(-1)?.key) return
    clearTimeout(this.splashTimer)
    this.splashTimer = undefined
    requestAnimationFrame(splash.hide) // its last step is still to be drawn
  }

  private handleLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    const { height } = nativeEvent.layout
    if (height <= this.largestHeight) return // the keyboard shrinks the window
    this.largestHeight = height
    setFullHeight(height)
  }

  render() {
    return (
      <TapFilter accepts={acceptsTap} style={styles.window} onLayout={this.handleLayout}>
        <NavigationContainer
          ref={container}
          theme={theme}
          linking={browserHistory}
          documentTitle={{ enabled: false }}
          onReady={this.handleReady}
          onStateChange={reportShownScene}
        >
          <Stack.Navigator
            screenOptions={cardOptions}
            screenListeners={{ transitionEnd: this.handleTransitionEnd }}
            UNSTABLE_router={historyRouter}
          >
            {/* New tabs lie below what was open, as the old ones did. */}
            <Stack.Screen name="tabs" component={Tabs} options={{ animationTypeForReplace: 'pop' }} />
            {getScenes(false).map((row) => stackedScene(row, row.swipeBack))}
            {rootScenes.map((row) => stackedScene(row, false))}
            {modalScenes.map(overlay)}
          </Stack.Navigator>
        </NavigationContainer>
        <NotificationHandler />
        <CustomStatusBar />
        {screen.navigationBarHeight > 0 && <LowerEdge />}
        <ProgressUploadContents />
        <PushNotification />
        <ImageZoom />
      </TapFilter>
    )
  }
}

const styles = StyleSheet.create({ window: { flex: 1, marginBottom: screen.navigationBarHeight } })

export const RouterComponent = bound(Shell)
