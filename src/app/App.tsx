import { Component } from 'react'
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native'
import { Provider } from 'react-redux'
import { Api } from '@/api/Api'
import { handleAccountAnswer } from '@/app/accountAnswers'
import { checkAppStatus } from '@/app/appStatus'
import { fetchScene } from '@/app/fetchAhead'
import { openAppLink } from '@/app/links'
import { RouterComponent } from '@/app/RouterComponent'
import { generalRuleStorage } from '@/campaign-detail/rules/generalRuleStorage'
import { requestFirstFeed } from '@/campaigns/feed/firstFeed'
import {
  ActualVideoRef,
  hidePushOnAppStateChange,
  initEnvironment,
  setFullHeight,
  setHidePushOnAppStateChange,
  setPushNotificationEnabled,
  VideoIsInViewport,
} from '@/core/AppConstants'
import { GLOBAL_USER_ID, GlobalState } from '@/core/GlobalState'
import { setLightStatusBar } from '@/core/statusBar'
import { appState } from '@/platform/appState'
import { links } from '@/platform/links'
import { followOtherPages, setSignOutHandler } from '@/session/session'
import { SeenStoriesStorage, UserDataStorage } from '@/session/UserDataStorage'
import {
  getOffsetNotifications,
  getSocialInfo,
  hidePushNotification,
  postWaitingUploads,
  resetUploadedContents,
  resumeUploads,
  userLogout,
} from '@/store/ActionCreators'
import { setSignInHandler } from '@/store/login'
import { store } from '@/store/store'
import { loadFonts } from '@/theme/loadFonts'

const TOUR_MS = 2000
const FEED_MS = 1000
const pause = (duration: number) => new Promise((resolve) => setTimeout(resolve, duration))

Api.setAnswerHandler(handleAccountAnswer)
setSignInHandler(
  () => {
    store.dispatch(getSocialInfo()) // at the start it was that of the stored user, who may be another one
    checkAppStatus()
    store.dispatch(postWaitingUploads())
    import('@/creation/unsaved').then(({ reopenUnsaved }) => reopenUnsaved()).catch(() => {}) // it waits for the next time
  },
  () => Promise.race([requestFirstFeed(), pause(FEED_MS)]),
)
setSignOutHandler(() => store.dispatch(userLogout()))

/** The root: restores the session, then shows the shell. */
export class App extends Component<object, { finishedInitialization: boolean }> {
  state = { finishedInitialization: false }
  private subscriptions: (() => void)[] = []
  private uploadTimer?: ReturnType<typeof setTimeout>
  private isThere = false // React itself takes the name "isMounted" in development

  componentDidMount() {
    this.isThere = true
    this.start()
  }

  componentWillUnmount() {
    this.isThere = false
    clearTimeout(this.uploadTimer)
    for (const unsubscribe of this.subscriptions) unsubscribe()
  }

  private async start() {
    const fonts = loadFonts().catch(() => {}) // the system's own face serves too
    const [session] = await Promise.all([
      UserDataStorage.hidrate(),
      SeenStoriesStorage.hidrate(),
      generalRuleStorage.hidrate(),
      // Nothing may reach the service before this: a beta account can have switched to another one.
      initEnvironment(),
    ])
    // A user whose token the keychain doesn't give out is a guest for this run.
    if (session?.internal_token) {
      Api.API_TOKEN = session.internal_token
      if (session.user_id) GlobalState.set({ [GLOBAL_USER_ID]: session.user_id })
    }
    if (!this.isThere) return
    requestFirstFeed()
    followOtherPages()

    store.dispatch(getOffsetNotifications())
    store.dispatch(getSocialInfo())
    setLightStatusBar()
    this.subscriptions.push(links.subscribe(openAppLink))
    const status = this.handleAppStateChange(appState.current())
    this.subscriptions.push(appState.subscribe(this.handleAppStateChange))
    const lastUser = session?.user_id
    this.uploadTimer = setTimeout(() => store.dispatch(resumeUploads(lastUser)), 1000)
    await fonts
    // The very first start goes straight to the tour, if the service says so in time.
    if (!session) await Promise.race([Promise.all([status, fetchScene('boarding')]), pause(TOUR_MS)])
    if (this.isThere) this.setState({ finishedInitialization: true })
  }

  private handleAppStateChange = (state: string) => {
    const isActive = state === 'active'
    if (VideoIsInViewport) ActualVideoRef?.simplePlay(isActive)
    setPushNotificationEnabled(isActive)
    if (isActive) return checkAppStatus()
    store.dispatch(resetUploadedContents())
    if (hidePushOnAppStateChange) store.dispatch(hidePushNotification())
    else setHidePushOnAppStateChange(true)
  }

  private handleLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    setFullHeight(nativeEvent.layout.height)
  }

  render() {
    if (!this.state.finishedInitialization) return <View style={styles.window} onLayout={this.handleLayout} />
    return (
      <Provider store={store}>
        <RouterComponent />
      </Provider>
    )
  }
}

const styles = StyleSheet.create({ window: { flex: 1 } })
