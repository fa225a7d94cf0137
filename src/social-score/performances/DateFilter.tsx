import { useEffect, useEffectEvent, useState } from 'react'
import { Text, View } from 'react-native'
import { ShadowHeader } from '@/components/ShadowHeader'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { type MONTHLY_MODE, WEEKLY_MODE } from '@/core/AppConstants'
import { DateUtils } from '@/core/DateUtils'
import { getMonthNameLocalized } from '@/core/dateTexts'
import { useChange } from '@/core/useChange'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { Icon } from '@/theme/Icon'
import { ScaledSheet, scale } from '@/theme/scale'
import { FilterHeight } from '@/theme/sizes'
import type { PerformancePeriod } from './PerformancesService'

export type FilterMode = typeof WEEKLY_MODE | typeof MONTHLY_MODE

interface Props {
  /** Must not change. For another mode, also change the component's `key`. */
  mode: FilterMode
  /** Called at once when the user steps to another period. */
  onStep: () => void
  /** Called with the chosen period after a short pause. */
  callback: (period: PerformancePeriod) => void
  /** The number of earlier periods; null while unknown. */
  maxStepsNumber: number | null
}

const PAUSE = 300

/** "April 2025", or "31-6 April 2025" with the month of the week's Sunday. */
export function periodText(date: Date, mode: FilterMode) {
  const { first, last, isOverCurrentMonth } = DateUtils.firstAndLastOfWeek(date)
  const isWeekly = mode === WEEKLY_MODE
  const month = isWeekly && isOverCurrentMonth ? DateUtils.addMonths(date, 1) : date
  return `${isWeekly ? `${first}-${last} ` : ''}${getMonthNameLocalized(month)} ${month.getFullYear()}`
}

const periodOf = (date: Date, mode: FilterMode): PerformancePeriod => ({
  week: mode === WEEKLY_MODE ? DateUtils.getWeekNumberOfYear(date) : null,
  month: date.getMonth() + 1,
  year: date.getFullYear(),
})

/** Lets the user go back from the current week or month. */
export function DateFilter({ mode, onStep, callback, maxStepsNumber }: Props) {
  /** A date in the period shown. */
  const [date, setDate] = useState(() => new Date())
  /** The number of earlier periods before the one shown. */
  const [stepsLeft, setStepsLeft] = useState(maxStepsNumber)
  // Reset only if the number changes: each answer repeats it, and it doesn't include the steps already made.
  useChange(maxStepsNumber, () => setStepsLeft(maxStepsNumber))

  const notify = useEffectEvent(callback)
  useEffect(() => {
    const timer = setTimeout(() => notify(periodOf(date, mode)), PAUSE)
    return () => clearTimeout(timer)
  }, [date, mode])

  const move = mode === WEEKLY_MODE ? DateUtils.addWeeks : DateUtils.addMonths
  const [before, after] = [move(date, -1), move(date, 1)]
  const step = (steps: number) => {
    onStep()
    setDate(steps < 0 ? before : after)
    setStepsLeft(stepsLeft === null ? null : stepsLeft + steps)
  }
  return (
    <View style={styles.row}>
      <Arrow name="back" label={periodText(before, mode)} disabled={stepsLeft === 0} onPress={() => step(-1)} />
      <Text style={[FontStyle.text_book_13_ls02, styles.text]}>{periodText(date, mode)}</Text>
      <Arrow name="forward" label={periodText(after, mode)} disabled={after > new Date()} onPress={() => step(1)} />
      <ShadowHeader style={styles.shadow} />
    </View>
  )
}

interface ArrowProps {
  name: 'back' | 'forward'
  label: string
  disabled: boolean
  onPress: () => void
}

const Arrow = ({ name, label, disabled, onPress }: ArrowProps) => (
  <TouchableOpacityDebounced
    accessibilityLabel={label}
    disabled={disabled}
    debounceTime={0}
    style={[styles.arrow, disabled && styles.disabled]}
    onPress={onPress}
  >
    <Icon name={name} size={scale(15)} color={Colors.gray2} />
  </TouchableOpacityDebounced>
)

const styles = ScaledSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    height: FilterHeight,
    backgroundColor: Colors.white,
  },
  text: { minWidth: '130@s', textAlign: 'center', color: Colors.gray2 },
  arrow: { height: '100%', justifyContent: 'center', paddingHorizontal: '30@s' },
  disabled: { opacity: 0.2 },
  shadow: { top: FilterHeight },
})
