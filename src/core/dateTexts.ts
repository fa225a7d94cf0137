import dayjs from 'dayjs'
import localizedFormat from 'dayjs/plugin/localizedFormat'
import relativeTime from 'dayjs/plugin/relativeTime'
import { capitalize } from '@/core/textLooks'
import 'dayjs/locale/es'
import 'dayjs/locale/it'
import { deviceLocale } from '@/core/deviceFacts'
import { Strings } from '@/core/Strings'

dayjs.extend(localizedFormat)
dayjs.extend(relativeTime)
dayjs.locale(deviceLocale) // stays English for a language that isn't loaded

// Dates and times as texts. `dayjs` reads the service's date-times ("YYYY-MM-DD HH:mm:ss") as local times. An invalid
// date gives an empty text.

function formatted(date: Date | string, format: string) {
  const read = dayjs(date)
  return read.isValid() ? read.format(format) : ''
}

export const dateFormatLocale = (date: Date | string) => formatted(date, 'L')
export const timeFormatLocale = (date: Date | string) => formatted(date, 'LT')
/** "09 March 2024" */
export const dayMonthYear = (date: Date | string) => formatted(date, 'DD MMMM YYYY')
export const dateFromDb = (text: string) => dayjs(text).toDate()
/** The day on which an account is deleted if the user requests it now. */
export const getAccountDeleteDate = () => dayjs().add(15, 'day').format('L')
/** "03/05/2024 at 9:04 AM" */
export const getCurrentDate = () => {
  const now = new Date()
  return `${dateFormatLocale(now)} ${Strings.label_at_hour} ${timeFormatLocale(now)}`
}
/** "2 hours ago" */
export const fromNowFormatLocale = (text: string) => (dayjs(text).isValid() ? dayjs(text).fromNow() : '')
export const getMonthNameLocalized = (date: Date | string) => capitalize(formatted(date, 'MMMM'))

/**
 * The time from `b` to `a`, two date-times of the service: a countdown ("2 days 03:00:00"), or with a unit a number,
 * which is negative if `a` is before `b`.
 */
export function diffBetweenDates(a: string, b: string): string
export function diffBetweenDates(a: string, b: string, unit: 'seconds' | 'milliseconds'): number
export function diffBetweenDates(a: string, b: string, unit?: 'seconds' | 'milliseconds') {
  const difference = dayjs(a).diff(dayjs(b))
  if (unit) return unit === 'seconds' ? difference / 1000 : difference
  if (Number.isNaN(difference)) return ''
  const days = Math.floor(difference / 86_400_000)
  const time = dayjs(difference).toISOString().slice(11, 19)
  if (days < 1) return time
  return `${days} ${days === 1 ? Strings.label_day_app : Strings.label_days_app} ${time}`
}
