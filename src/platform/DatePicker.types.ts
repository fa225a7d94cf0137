import type { StyleProp, ViewStyle } from 'react-native'

/**
 * iOS: a wheel in the caller's own sheet; every turn calls `onChange`.
 * Android: the system's dialog, open while this is mounted; it ends with `onChange` or `onDismiss`.
 */
export interface DatePickerProps {
  mode?: 'date' | 'time' | 'datetime'
  value: Date
  minimumDate?: Date
  maximumDate?: Date
  onChange: (date: Date) => void
  onDismiss?: () => void
  style?: StyleProp<ViewStyle>
}
