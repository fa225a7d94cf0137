import { DateUtils } from '@/core/DateUtils'
import { diffBetweenDates } from '@/core/display'
import { isLoggedIn } from '@/core/GlobalState'
import type { DateTimeText } from '../records'

/** The service's times are in UTC for guests. */
function now() {
  const date = new Date()
  return isLoggedIn() ? DateUtils.formatDateYMDHis(date) : DateUtils.formatDateYMDHisUTC(date)
}

export const isCountingTo = (time?: DateTimeText | null) => !!time && time > now()

/** "1 day 02:00:05", or null once the time has come. */
export const countdownTo = (time?: DateTimeText | null) =>
  time && isCountingTo(time) ? diffBetweenDates(time, now()) : null
