import { PureComponent, type ReactNode } from 'react'
import type { DateTimeText } from '@/campaigns/records'
import { ZERO_TIMER_TEXT } from '@/core/AppConstants'
import { DateUtils } from '@/core/DateUtils'
import { diffBetweenDates } from '@/core/dateTexts'

interface Props {
  to?: DateTimeText
  /** The hour of the day from which on it is too late for today. */
  closingHour?: number
  /** Its last second is over, too. */
  isOverAtZero?: boolean
  /** It is closed from the start: the time left is told and stands still. */
  isClosed?: boolean
  /** `timer` is the time left, as text; empty until the first tick. */
  children: (timer: string, isOver: boolean) => ReactNode
}

interface State {
  timer: string
  isOver: boolean
}

const TICK_MS = 500

const now = () => DateUtils.formatDateYMDHis(new Date())

/** Counts down to a deadline of the service. What was over once stays over. */
export class Deadline extends PureComponent<Props, State> {
  state: State = { timer: '', isOver: !!this.props.isClosed || this.hasPassed() }
  private interval?: ReturnType<typeof setInterval>

  componentDidMount() {
    if (this.props.isClosed) this.setState({ timer: this.timeLeft() })
    else this.interval = setInterval(this.tick, TICK_MS)
  }

  componentWillUnmount() {
    clearInterval(this.interval)
  }

  private hasPassed() {
    const { to, isOverAtZero } = this.props
    const left = diffBetweenDates(to ?? '', now(), 'seconds')
    return left < 0 || (left === 0 && !!isOverAtZero)
  }

  private timeLeft = () => (this.hasPassed() ? ZERO_TIMER_TEXT : diffBetweenDates(this.props.to ?? '', now()))

  private tick = () => {
    const { closingHour = 24 } = this.props
    const isOver = this.hasPassed() || new Date().getHours() >= closingHour
    if (isOver) clearInterval(this.interval)
    this.setState({ timer: this.timeLeft(), isOver })
  }

  render() {
    const { timer, isOver } = this.state
    return this.props.children(timer, isOver)
  }
}
