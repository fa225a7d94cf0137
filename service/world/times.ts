import type { DateTimeText } from '../../src/campaigns/records.ts'

const twoDigits = (value: number) => String(value).padStart(2, '0')

/** "YYYY-MM-DD HH:mm:ss" in this machine's time zone, as the app compares it. */
export function dateTimeText(date: Date): DateTimeText {
  const day = [date.getFullYear(), date.getMonth() + 1, date.getDate()].map(twoDigits).join('-')
  return `${day} ${[date.getHours(), date.getMinutes(), date.getSeconds()].map(twoDigits).join(':')}`
}

/** The same time in UTC: the app expects it for guests' countdowns. */
export const inUTC = <Time extends DateTimeText | null | undefined>(time: Time) =>
  time && new Date(time).toISOString().slice(0, 19).replace('T', ' ')

/** The time in so many hours; in the past if the number is negative. */
export const inHours = (hours: number) => dateTimeText(new Date(Date.now() + hours * 3600_000))
