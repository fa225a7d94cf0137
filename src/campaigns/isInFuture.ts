import { DateUtils } from '@/core/DateUtils'
import type { DateTimeText } from './records'

/** Uses the phone's local time, also for guests; only their countdowns use UTC. */
export const isInFuture = (time?: DateTimeText | null) => !!time && time > DateUtils.formatDateYMDHis(new Date())
export const isInFutureUTC = (time?: DateTimeText | null) => !!time && time > DateUtils.formatDateYMDHisUTC(new Date())
