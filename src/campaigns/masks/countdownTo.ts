import { DateUtils } from '@/core/DateUtils'
import { diffBetweenDates } from '@/core/display'
import { isLoggedIn } from '@/core/GlobalState'
import type { DateTimeText } from '../records'

/** The service's times are in UTC for guests. */
function now() {
  const date = new Date()
  return isLoggedIn() ? DateUtils.formatDateYMDHis(date) : DateUtils.formatDateYMDHisUTC(date)
}

/** "1 day 02:00:05", or null once the time has come. */
export function countdownTo(time?: DateTimeText | null) {
  const start = now()
  return time && time > start ? diffBetweenDates(time, start) : null
}
