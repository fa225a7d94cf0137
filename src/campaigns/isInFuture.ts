import { DateUtils } from '@/core/DateUtils'
import type { DateTimeText } from './records'

/** Whether a time is in the future. Uses the device's time, also for guests: only their countdowns use UTC. */
export const isInFuture = (time?: DateTimeText | null) => !!time && time > DateUtils.formatDateYMDHis(new Date())
export const isInFutureUTC = (time?: DateTimeText | null) => !!time && time > DateUtils.formatDateYMDHisUTC(new Date())
