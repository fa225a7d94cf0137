import type { StackNavigationOptions } from '@react-navigation/stack'
import type { ViewStyle } from 'react-native'

/** How a scene comes and goes. */
export type SceneTransition = Pick<
  StackNavigationOptions,
  'animation' | 'transitionSpec' | 'cardStyleInterpolator' | 'cardOverlayEnabled' | 'cardShadowEnabled'
>

/** For tabs that aren't shown. Phones take them off the screen by themselves. */
export type HiddenTab = ViewStyle | undefined
