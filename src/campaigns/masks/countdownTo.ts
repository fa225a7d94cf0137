import { DateUtils } from '@/core/DateUtils'
import { diffBetweenDates } from '@/core/dateTexts'
import { isLoggedIn } from '@/core/GlobalState'
import type { DateTimeText } from '../records'

/** "1 day 02:00:05", or null once the time has come. The service's times are in UTC for guests, and some for everybody. */
export function countdownTo(time?: DateTimeText | null, isUTC = !isLoggedIn()) {
  const now = new Date()
  const start = isUTC ? DateUtils.formatDateYMDHisUTC(now) : DateUtils.formatDateYMDHis(now)
  return time && time > start ? diffBetweenDates(time, start) : null
}
