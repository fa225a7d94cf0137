import { DateUtils } from '@/core/DateUtils'
import { isLoggedIn } from '@/core/GlobalState'
import { diffBetweenDates } from '@/core/UtilsIndex'
import type { DateTimeText } from '../records'

/** "1 day 02:00:05", or null once the time has come. For guests the service's times are in UTC. */
export function countdownTo(time?: DateTimeText | null) {
  if (!time) return null
  const date = new Date()
  const now = isLoggedIn() ? DateUtils.formatDateYMDHis(date) : DateUtils.formatDateYMDHisUTC(date)
  return time > now ? diffBetweenDates(time, now) : null
}
