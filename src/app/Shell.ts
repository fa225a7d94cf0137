import type { LayoutChangeEvent } from 'react-native'
import { setFullHeight } from '@/core/AppConstants'
import { hasWaitingScenes, Router } from '@/navigation/Router'
import { hostApp } from '@/platform/hostApp'
import { splash } from '@/platform/splash'
import { goToPrevStackKey } from '@/session/tabHistory'
import { fetchLikelyScenes } from './fetchAhead'
import { container, goBack, reportShownScene, sceneNavigator } from './sceneNavigator'

type Timer = ReturnType<typeof setTimeout>

/** So long at most the first scene is waited for. */
const SPLASH = 3000
/** Until then it loads its pictures. */
const FIRST_SCREEN = 2000

function pressBack() {
  if (!Router.currentScene.startsWith('_')) return goBack()
  goToPrevStackKey()
  return true
}

/** Brings the app's frame into service once its first scene is there, until the frame goes. */
export class Shell {
  private startTimer?: Timer
  private splashTimer?: Timer
  private aheadTimer?: Timer
  private unsubscribeFromBack?: () => void
  private largestHeight = 0

  open = () => {
    reportShownScene()
    if (hasWaitingScenes()) this.splashTimer = setTimeout(splash.hide, SPLASH)
    else splash.hide()
    this.startTimer = setTimeout(() => {
      // Only now: the library listens to the back key too, and who comes last is asked first.
      this.unsubscribeFromBack = hostApp.onBack(pressBack)
      // The browser's history takes note of the first tab before a waiting scene opens above it.
      Router.setNavigator(sceneNavigator)
      if (container.getRootState()?.routes.length === 1) splash.hide() // what waited was a tab: it doesn't slide in
      this.aheadTimer = setTimeout(fetchLikelyScenes, FIRST_SCREEN)
    }, 0)
  }

  /** A scene that waited for the shell is the first to be seen, once it has slid in. */
  endTransition = ({ target }: { target?: string }) => {
    if (!this.splashTimer || target !== container.getRootState()?.routes.at(-1)?.key) return
    clearTimeout(this.splashTimer)
    this.splashTimer = undefined
    requestAnimationFrame(splash.hide) // its last step is still to be drawn
  }

  measure = ({ nativeEvent }: LayoutChangeEvent) => {
    const { height } = nativeEvent.layout
    if (height <= this.largestHeight) return // the keyboard shrinks the window
    this.largestHeight = height
    setFullHeight(height)
  }

  stop() {
    clearTimeout(this.startTimer)
    clearTimeout(this.splashTimer)
    clearTimeout(this.aheadTimer)
    Router.setNavigator(null)
    this.unsubscribeFromBack?.()
  }
}
