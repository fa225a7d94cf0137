import type { LayoutChangeEvent } from 'react-native'
import { setFullHeight } from '@/core/fullHeight'
import { hasWaitingScenes, Router } from '@/navigation/Router'
import { hostApp } from '@/platform/hostApp'
import { splash } from '@/platform/splash'
import { goToPrevStackKey } from '@/session/tabHistory'
import { fetchLikelyScenes } from './fetchAhead'
import { container, goBack, reportShownScene, sceneNavigator } from './sceneNavigator'

type Timer = ReturnType<typeof setTimeout>

/** The longest time (in milliseconds) that the splash screen waits for the first scene. */
const MAX_SPLASH_MS = 3000
/** The time that the first screen gets to load its pictures, before other scripts are loaded. */
const FIRST_SCREEN_MS = 2000

function pressBack() {
  if (!Router.currentScene.startsWith('_')) return goBack()
  goToPrevStackKey()
  return true
}

/** Starts everything that needs the first scene: the router, the back button, and the end of the splash screen. */
export class Shell {
  private startTimer?: Timer
  private splashTimer?: Timer
  private aheadTimer?: Timer
  private unsubscribeFromBack?: () => void
  private largestHeight = 0

  open = () => {
    reportShownScene()
    if (hasWaitingScenes()) this.splashTimer = setTimeout(splash.hide, MAX_SPLASH_MS)
    else splash.hide()
    this.startTimer = setTimeout(() => {
      // Subscribe only now: React Navigation listens to the back button, too, and the last subscriber is called first.
      this.unsubscribeFromBack = hostApp.onBack(pressBack)
      // Start the router only now: the browser's history must contain the first tab before a waiting scene opens above
      // it.
      Router.setNavigator(sceneNavigator)
      if (container.getRootState()?.routes.length === 1) splash.hide() // a tab was waiting: it doesn't slide in
      this.aheadTimer = setTimeout(fetchLikelyScenes, FIRST_SCREEN_MS)
    }, 0)
  }

  /** If a scene was waiting for the shell, the splash screen stays until that scene has slid in. */
  endTransition = ({ target }: { target?: string }) => {
    if (!this.splashTimer || target !== container.getRootState()?.routes.at(-1)?.key) return
    clearTimeout(this.splashTimer)
    this.splashTimer = undefined
    requestAnimationFrame(splash.hide) // the last step isn't rendered yet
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
