import type { ViewStyle } from 'react-native'

/** A shadow like that of Android's `elevation`, the same on every platform. */
export const elevation = (height: number): ViewStyle =>
  height > 0 ? { boxShadow: `0 ${height / 2}px ${height}px rgba(0, 0, 0, 0.2)` } : {}
