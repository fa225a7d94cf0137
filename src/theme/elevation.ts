import type { ViewStyle } from 'react-native'

/** The shadow of a surface that lies this high, the same on every platform. */
export const elevation = (height: number): ViewStyle =>
  height > 0 ? { boxShadow: `0 ${height / 2}px ${height}px rgba(0, 0, 0, 0.2)` } : {}
