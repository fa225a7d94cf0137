import type { StackNavigationOptions } from '@react-navigation/stack'
import type { ViewStyle } from 'react-native'

/** The animation when a scene opens or closes. */
export type SceneTransition = Pick<
  StackNavigationOptions,
  'animation' | 'transitionSpec' | 'cardStyleInterpolator' | 'cardOverlayEnabled' | 'cardShadowEnabled'
>

/** Style for the tabs that aren't shown. Phones need none. */
export type HiddenTab = ViewStyle | undefined
