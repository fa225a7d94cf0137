import { useSyncExternalStore } from 'react'
import { StyleSheet, Text } from 'react-native'
import { everySecond } from '@/core/everySecond'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import type { DateTimeText } from '../records'
import { countdownTo } from './countdownTo'

interface Props {
  to?: DateTimeText | null
  isMedium?: boolean
  /** The time is in UTC, for members too. */
  isUTC?: boolean
}

/** Draws nothing but itself again each second. */
export function Countdown({ to, isMedium, isUTC }: Props) {
  const text = useSyncExternalStore(everySecond, () => countdownTo(to, isUTC))
  if (!text) return null
  const isLong = isMedium && text.length > '9 days 00:00:00'.length
  return <Text style={[styles.time, isLong && styles.long]}>{text}</Text>
}

const styles = StyleSheet.create({
  time: {
    ...FontStyle.text_bold_27,
    ...FontStyle.text_shadow,
    // The digits keep their places while they change.
    fontVariant: ['tabular-nums'],
    textAlign: 'center',
    color: Colors.white,
  },
  long: { fontSize: FontStyle.text_bold_23.fontSize },
})
