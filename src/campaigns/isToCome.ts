import { DateUtils } from '@/core/DateUtils'
import type { DateTimeText } from './records'

/** By the device's time, also for guests, whose countdowns alone count in UTC. */
export const isToCome = (time?: DateTimeText | null) => !!time && time > DateUtils.formatDateYMDHis(new Date())
export const isToComeUTC = (time?: DateTimeText | null) => !!time && time > DateUtils.formatDateYMDHisUTC(new Date())
