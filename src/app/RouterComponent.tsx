import { type BottomTabScreenProps, createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { DefaultTheme, NavigationContainer, type ParamListBase } from '@react-navigation/native'
import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack'
import { StyleSheet } from 'react-native'
import { ImageZoom } from '@/components/overlays/ImageZoom'
import { useInstance } from '@/core/Model'
import type { ModalRoute, SceneRoute } from '@/navigation/SceneRoute'
import { PushNotification } from '@/notifications/banner/PushNotification'
import { NotificationHandler } from '@/notifications/NotificationHandler'
import { browserHistory } from '@/platform/browserHistory'
import { HiddenScenes } from '@/platform/HiddenScenes'
import { detachesScenes, hiddenTab, sceneTransition } from '@/platform/sceneTransition'
import { screen } from '@/platform/screen'
import { TapFilter } from '@/platform/TapFilter'
import { Colors } from '@/theme/Colors'
import { CustomStatusBar } from './CustomStatusBar'
import { historyRouter } from './historyRouter'
import { LowerEdge } from './LowerEdge'
import { modalScenes, rootScenes } from './modalScenes'
import { getFirstTabbedScene, getScenes } from './Routes'
import { SceneHost } from './SceneHost'
import { Shell } from './Shell'
import { acceptsTap, container, reportShownScene } from './sceneNavigator'
import { screenOf } from './screens'
import { TabBar } from './TabBar'
import { UploadBanner } from './UploadBanner'
import { WaitSign } from './WaitSign'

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
  animation: 'none', // overlays have their own animation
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
    detachInactiveScreens={detachesScenes}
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
  // The previous scene stays visible until this one's screen has loaded.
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

/** The app's frame: all scenes, and above them the components that are always mounted. */
export function RouterComponent() {
  const shell = useInstance(() => new Shell())
  return (
    <TapFilter accepts={acceptsTap} style={styles.window} onLayout={shell.measure}>
      <NavigationContainer
        ref={container}
        theme={theme}
        linking={browserHistory}
        documentTitle={{ enabled: false }}
        onReady={shell.open}
        onStateChange={reportShownScene}
      >
        <HiddenScenes>
          <Stack.Navigator
            detachInactiveScreens={detachesScenes}
            screenOptions={cardOptions}
            screenListeners={{ transitionEnd: shell.endTransition }}
            UNSTABLE_router={historyRouter}
          >
            {/* After a reset the old scenes slide away above the new tabs, as when the user goes back. */}
            <Stack.Screen name="tabs" component={Tabs} options={{ animationTypeForReplace: 'pop' }} />
            {getScenes(false).map((row) => stackedScene(row, row.swipeBack))}
            {rootScenes.map((row) => stackedScene(row, false))}
            {modalScenes.map(overlay)}
          </Stack.Navigator>
        </HiddenScenes>
      </NavigationContainer>
      <NotificationHandler />
      <CustomStatusBar />
      {screen.navigationBarHeight > 0 && <LowerEdge />}
      <WaitSign />
      <UploadBanner />
      <PushNotification />
      <ImageZoom />
    </TapFilter>
  )
}

const styles = StyleSheet.create({ window: { flex: 1, marginBottom: screen.navigationBarHeight } })
