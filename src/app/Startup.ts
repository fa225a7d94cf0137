import { Api } from '@/api/Api'
import { generalRuleStorage } from '@/campaign-detail/rules/generalRuleStorage'
import { requestFirstFeed } from '@/campaigns/feed/firstFeed'
import {
  ActualVideoRef,
  hidePushOnAppStateChange,
  initEnvironment,
  setHidePushOnAppStateChange,
  setPushNotificationEnabled,
  VideoIsInViewport,
} from '@/core/AppConstants'
import { GLOBAL_USER_ID, GlobalState } from '@/core/GlobalState'
import { Model } from '@/core/Model'
import { setLightStatusBar } from '@/core/statusBar'
import { appState } from '@/platform/appState'
import { links } from '@/platform/links'
import { followOtherPages, setSignOutHandler } from '@/session/session'
import { setFirstStackKey } from '@/session/tabHistory'
import { SeenStoriesStorage, UserDataStorage } from '@/session/UserDataStorage'
import {
  getOffsetNotifications,
  getSocialInfo,
  hidePushNotification,
  postWaitingUploads,
  reduceUserData,
  resetUploadedContents,
  resumeUploads,
  userLogout,
} from '@/store/ActionCreators'
import { setSignInHandler } from '@/store/login'
import { store } from '@/store/store'
import { loadFonts } from '@/theme/loadFonts'
import { handleAccountAnswer } from './accountAnswers'
import { checkAppStatus } from './appStatus'
import { fetchScene } from './fetchAhead'
import { openAppLink, readDeepLinkBranch } from './links'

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

function followAppState(state: string) {
  const isActive = state === 'active'
  if (VideoIsInViewport) ActualVideoRef?.simplePlay(isActive)
  setPushNotificationEnabled(isActive)
  if (isActive) return checkAppStatus()
  store.dispatch(resetUploadedContents())
  if (hidePushOnAppStateChange) store.dispatch(hidePushNotification())
  else setHidePushOnAppStateChange(true)
}

/** What the app does once when it starts, and follows from then on until its root goes. */
export class Startup extends Model<{ isDone: boolean }> {
  state = { isDone: false }
  private hasStopped = false
  private ends: (() => void)[] = []

  begin = async () => {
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
    if (this.hasStopped) return
    requestFirstFeed()
    followOtherPages()

    store.dispatch(getOffsetNotifications())
    store.dispatch(getSocialInfo())
    setLightStatusBar()
    const status = followAppState(appState.current())
    const lastUser = session?.user_id
    const uploads = setTimeout(() => store.dispatch(resumeUploads(lastUser)), 1000)
    this.ends.push(links.subscribe(openAppLink), appState.subscribe(followAppState), () => clearTimeout(uploads))
    await fonts
    // The very first start goes straight to the tour, if the service says so in time.
    if (!session) await Promise.race([Promise.all([status, fetchScene('boarding')]), pause(TOUR_MS)])
    if (this.hasStopped) return

    setFirstStackKey()
    const user = UserDataStorage.getData()
    if (user) store.dispatch(reduceUserData(user))
    this.ends.push(readDeepLinkBranch())
    this.set({ isDone: true })
  }

  stop() {
    this.hasStopped = true
    for (const end of this.ends) end()
  }
}
