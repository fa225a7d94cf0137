import { PureComponent } from 'react'
import { Text, View } from 'react-native'
import { ShadowHeader } from '@/components/ShadowHeader'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { type MONTHLY_MODE, WEEKLY_MODE } from '@/core/AppConstants'
import { DateUtils } from '@/core/DateUtils'
import { getMonthNameLocalized } from '@/core/dateTexts'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { Icon } from '@/theme/Icon'
import { ScaledSheet, scale } from '@/theme/scale'
import { FilterHeight } from '@/theme/sizes'
import type { PerformancePeriod } from './PerformancesService'

export type FilterMode = typeof WEEKLY_MODE | typeof MONTHLY_MODE

interface Props {
  /** Stays as it is: another mode is another filter. */
  mode: FilterMode
  /** Told the period once the user pauses. */
  callback: (period: PerformancePeriod) => void
  /** How many earlier periods there are; null while that isn't known. */
  maxStepsNumber: number | null
}

interface State {
  /** Lies in the period that is shown. */
  now: Date
  /** Back, from there. */
  stepsLeft: number | null
}

const PAUSE = 300

/** "31-6 April 2025", the month being that of the Sunday, or "April 2025". */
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

/** Steps through weeks or months, from the present one back. */
export class DateFilter extends PureComponent<Props, State> {
  state: State = { now: new Date(), stepsLeft: this.props.maxStepsNumber }
  private timer?: ReturnType<typeof setTimeout>

  componentDidMount() {
    this.callBackLater()
  }

  componentDidUpdate({ maxStepsNumber: before }: Props) {
    const { maxStepsNumber } = this.props
    // The same number again says nothing new: steps that were taken go on counting.
    if (maxStepsNumber !== before) this.setState({ stepsLeft: maxStepsNumber })
  }

  componentWillUnmount() {
    clearTimeout(this.timer)
  }

  private callBackLater = () => {
    clearTimeout(this.timer)
    this.timer = setTimeout(() => this.props.callback(periodOf(this.state.now, this.props.mode)), PAUSE)
  }

  private moved(steps: number) {
    const move = this.props.mode === WEEKLY_MODE ? DateUtils.addWeeks : DateUtils.addMonths
    return move(this.state.now, steps)
  }

  private step(steps: number) {
    const { stepsLeft } = this.state
    this.setState(
      { now: this.moved(steps), stepsLeft: stepsLeft === null ? null : stepsLeft + steps },
      this.callBackLater,
    )
  }

  private goBack = () => this.step(-1)
  private goForward = () => this.step(1)

  private renderArrow(name: 'back' | 'forward', disabled: boolean, onPress: () => void) {
    return (
      <TouchableOpacityDebounced
        accessibilityLabel={periodText(this.moved(name === 'back' ? -1 : 1), this.props.mode)}
        disabled={disabled}
        debounceTime={0}
        style={[styles.arrow, disabled && styles.disabled]}
        onPress={onPress}
      >
        <Icon name={name} size={scale(15)} color={Colors.gray2} />
      </TouchableOpacityDebounced>
    )
  }

  render() {
    const { now, stepsLeft } = this.state
    return (
      <View style={styles.row}>
        {this.renderArrow('back', stepsLeft === 0, this.goBack)}
        <Text style={[FontStyle.text_book_13_ls02, styles.text]}>{periodText(now, this.props.mode)}</Text>
        {this.renderArrow('forward', this.moved(1) > new Date(), this.goForward)}
        <ShadowHeader style={styles.shadow} />
      </View>
    )
  }
}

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
