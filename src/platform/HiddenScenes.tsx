import type { ReactNode } from 'react'
import { Platform, StyleSheet } from 'react-native'
import { InnerScreen, ScreenContext, type ScreenProps } from 'react-native-screens'

/**
 * A scene of a navigator that doesn't detach scenes. By default a hidden one gets `display: 'none'`, for which iOS
 * deletes all its views: each change of the tab would build them and load their pictures again.
 */
function AttachedScreen({ activityState, style, ...rest }: ScreenProps) {
  const isHidden = activityState === 0
  return (
    <InnerScreen
      {...rest}
      activityState={2}
      collapsable={false} // the same view, hidden or not: otherwise its content would be moved to another one
      accessibilityElementsHidden={isHidden}
      style={[style, isHidden && styles.hidden]}
    />
  )
}

/** Keeps the views of hidden scenes on iOS, where the navigators don't detach them: see `detachesScenes`. */
export const HiddenScenes = ({ children }: { children: ReactNode }) =>
  Platform.OS === 'ios' ? (
    <ScreenContext value={AttachedScreen as typeof InnerScreen}>{children}</ScreenContext>
  ) : (
    children
  )

const styles = StyleSheet.create({ hidden: { opacity: 0 } }) // iOS neither draws it nor gives it touches
