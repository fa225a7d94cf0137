/*
 * Requests the performance figures of one period and reads the reply field by field into a typed
 * record.
 */
import { Api } from '@/api/Api'
import { countOf, isTrue, numberOrZero, recordOf, recordsOf, textOf, textOrEmpty } from '@/api/read'
import { requireData } from '@/api/requireData'
import type { PerformanceBoxRecord, PerformancesRecord } from '../records'

/** A week, or a month if `week` is null. */
export interface PerformancePeriod {
  /** The week's number by ISO 8601. */
  week: number | null
  /** 1 to 12 */
  month: number
  year: number
}

export const PerformancesService = {
  // `week` is split off so that a monthly request has no such parameter at all: { week: null,
  // month: 3, year: 2024 } is sent as month 3 and year 2024, while week 10 is sent along with
  // both.
  async requestPerformaces({ week, ...month }: PerformancePeriod) {
    const { data } = await requireData(
      Api.get('/api/users/userPerformance', week === null ? month : { week, ...month }),
    )
    return recordOf<PerformancesRecord>(data, {
      userPerformances: (boxes) =>
        recordsOf<PerformanceBoxRecord>(boxes, {
          value: countOf,
          label: textOrEmpty,
          text: textOrEmpty,
          color: textOf,
          lightColor: textOf,
          image: textOf,
          locked: isTrue,
          animated: isTrue,
        }),
      loginStreak: numberOrZero,
      numberHistorical: numberOrZero,
    })
  },
}
