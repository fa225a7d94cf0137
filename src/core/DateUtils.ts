const DAY = 86_400_000

const padNumber = (n: number) => (n < 10 ? `0${n}` : String(n))

const formatDateYM = (date: Date) => `${date.getFullYear()}-${padNumber(date.getMonth() + 1)}`
const formatDateYMD = (date: Date) => `${formatDateYM(date)}-${padNumber(date.getDate())}`
const formatDateYMDUTC = (date: Date) =>
  [date.getUTCFullYear(), date.getUTCMonth() + 1, date.getUTCDate()].map(padNumber).join('-')
const formatDateHis = (date: Date) => [date.getHours(), date.getMinutes(), date.getSeconds()].map(padNumber).join(':')
const formatDateHisUTC = (date: Date) =>
  [date.getUTCHours(), date.getUTCMinutes(), date.getUTCSeconds()].map(padNumber).join(':')

const daysOfMonth = (year: number, month: number) => new Date(year, month + 1, 0).getDate()
const lastOfMonth = (date: Date) => daysOfMonth(date.getFullYear(), date.getMonth())

/** 1 for Monday to 7 for Sunday. */
const weekday = (date: Date) => date.getDay() || 7

function addMonths(date: Date, n: number) {
  const result = new Date(date)
  result.setMonth(date.getMonth() + n, 1)
  return result
}

function addWeeks(date: Date, n: number) {
  const result = new Date(date)
  result.setDate(date.getDate() + 7 * n)
  return result
}

/**
 * Formats dates like the service, "YYYY-MM-DD HH:mm:ss". Two such texts can be compared like dates. The functions use
 * the device's time zone, except those with "UTC" in their names.
 */
export const DateUtils = {
  padNumber,
  formatDateYM,
  formatDateYMD,
  formatDateYMDUTC,
  formatDateHis,
  formatDateHisUTC,
  formatDateYMDHis: (date: Date) => `${formatDateYMD(date)} ${formatDateHis(date)}`,
  formatDateYMDHisUTC: (date: Date) => `${formatDateYMDUTC(date)} ${formatDateHisUTC(date)}`,

  /** A copy with the seconds set to 0. */
  wholeMinute: (date: Date) => new Date(new Date(date).setSeconds(0, 0)),

  /** The number of days in the date's month. */
  lastOfMonth,

  /** Days of the month on which the date's week begins (Monday) and ends, and whether it ends in the next month. */
  firstAndLastOfWeek(date: Date) {
    const monday = date.getDate() + 1 - weekday(date)
    const sunday = monday + 6
    const days = lastOfMonth(date)
    return {
      first: monday > 0 ? monday : daysOfMonth(date.getFullYear(), date.getMonth() - 1) + monday,
      last: sunday > days ? sunday - days : sunday,
      isOverCurrentMonth: sunday > days,
    }
  },

  /** The first of the month n months later, at the same time of day. */
  addMonths,
  removeMonths: (date: Date, n: number) => addMonths(date, -n),
  addWeeks,
  removeWeeks: (date: Date, n: number) => addWeeks(date, -n),

  /** ISO 8601: a week belongs to the year of its Thursday. */
  getWeekNumberOfYear(date: Date) {
    // In UTC every day has 24 hours.
    const thursday = Date.UTC(date.getFullYear(), date.getMonth(), date.getDate() + 4 - weekday(date))
    const newYear = Date.UTC(new Date(thursday).getUTCFullYear(), 0, 1)
    return 1 + Math.floor((thursday - newYear) / DAY / 7)
  },

  /** Rewrites a stored date-time text so that iOS can parse it. */
  transformForIOS: (text: string) => text.replaceAll('-', '/'),

  /** Days between the two; rounded up if `a` is the later one, otherwise down. */
  diffDays: (a: Date, b: Date) => Math.abs(Math.ceil((a.getTime() - b.getTime()) / DAY)),

  timestamp: () => Date.now(),
}
