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
  /** The time is in UTC, also for signed-in users. */
  isUTC?: boolean
}

/** Rerenders every second, but not its parent. */
export function Countdown({ to, isMedium, isUTC }: Props) {
  const text = useSyncExternalStore(everySecond, () => countdownTo(to, isUTC))
  if (!text) return null
  const isLong = isMedium && text.length > '9 days 00:00:00'.length
  return (
    <Text allowFontScaling={!isMedium} style={[styles.time, isLong && styles.long]}>
      {text}
    </Text>
  )
}

const styles = StyleSheet.create({
  time: {
    ...FontStyle.text_bold_27,
    ...FontStyle.text_shadow,
    // Digits of equal width, so that the text doesn't move every second.
    fontVariant: ['tabular-nums'],
    textAlign: 'center',
    color: Colors.white,
  },
  long: { fontSize: FontStyle.text_bold_23.fontSize },
})
