import { Easing } from 'react-native'
import type { HiddenTab, SceneTransition } from './sceneTransition.types'

const timing = { animation: 'timing', config: { duration: 200, easing: Easing.out(Easing.cubic) } } as const

const slide: SceneTransition = {
  animation: 'slide_from_right',
  transitionSpec: { open: timing, close: timing },
  cardOverlayEnabled: false,
  cardShadowEnabled: false,
  cardStyleInterpolator: ({ current, layouts }) => {
    const translateX = current.progress.interpolate({ inputRange: [0, 1], outputRange: [layouts.screen.width, 0] })
    return { cardStyle: { transform: [{ translateX }] } }
  },
}

const isCalm = window.matchMedia('(prefers-reduced-motion: reduce)').matches

export const sceneTransition: SceneTransition = isCalm ? { animation: 'none' } : slide

// Without this, the browser does layout and paint for hidden tabs, too. Unlike `display: none`, it keeps the scroll
// positions of their lists.
export const hiddenTab = { contentVisibility: 'hidden' } as HiddenTab

export const detachesScenes = true
