import type { StackNavigationOptions } from '@react-navigation/stack'

/** How a scene comes and goes. */
export type SceneTransition = Pick<
  StackNavigationOptions,
  'animation' | 'transitionSpec' | 'cardStyleInterpolator' | 'cardOverlayEnabled' | 'cardShadowEnabled'
>
