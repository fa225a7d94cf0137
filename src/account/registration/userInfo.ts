import type { PlaceHit } from '@/api/places'
import { textOrEmpty } from '@/api/read'
import { buildSettings } from '@/core/buildSettings'
import { DateUtils } from '@/core/DateUtils'

/** What is known already of who registers: from Facebook or Apple, or the stored session. Sent whole with the rest. */
interface ProfileData {
  user_email?: string
  user_name?: string
  /** On Instagram. */
  username?: string
  gender?: string
  birthday?: string
  city?: string
  social?: string
  [field: string]: unknown
}

export interface RegistrationParams {
  /** The codes `REGISTER_STEP_…`, in the order shown. */
  steps: number[]
  /** Those that need a value. */
  dataRequired?: number[]
  /** The address in `profileData` is taken. */
  hasEmail: boolean
  /** The user chooses a password, too. */
  withPassword: boolean
  /** How the account signs in. */
  method?: 'email' | 'fb' | 'apple' | 'ig'
  profileData?: ProfileData
}

export type Gender = 'm' | 'f'

/** The answers of all steps, as they are sent. */
export type UserInfo = {
  email: string
  password?: string
  username: string
  /** "YYYY-MM-DD" */
  birthday: string | null
  gender: Gender | null
  city: string
  cityJson: PlaceHit | null
}

const pad = (value: number, length = 2) => String(value).padStart(length, '0')

/** The calendar day that a date text names, whatever the time zone; null when it names none. */
export function dayOf(text: string | null | undefined) {
  const parts = /^(\d{4})-(\d{1,2})-(\d{1,2})/
    .exec(text ?? '')
    ?.slice(1)
    .map(Number)
  const date = parts ? new Date(parts[0] ?? 0, (parts[1] ?? 0) - 1, parts[2]) : new Date(text ?? '')
  const day = [date.getFullYear(), date.getMonth() + 1, date.getDate()]
  if (Number.isNaN(day[0]) || parts?.some((part, i) => part !== day[i])) return null
  return `${pad(day[0] ?? 0, 4)}-${pad(day[1] ?? 0)}-${pad(day[2] ?? 0)}`
}

/** `day` is "YYYY-MM-DD". */
export function isMinor(day: string) {
  const today = new Date()
  return day > `${today.getFullYear() - 18}${DateUtils.formatDateYMD(today).slice(4)}`
}

function parseGender(text: string | undefined): Gender | null {
  if (text === 'm' || text === 'ma') return 'm'
  return text === 'f' || text === 'fe' ? 'f' : null
}

/** The service makes up an address for users whose network tells none. */
const isMadeUp = (email: string) =>
  buildSettings.placeholderMailDomains.some((domain) => email.includes(`@${domain.split('.')[0]}.`))

/** A full name becomes a username that can be sent, or nearly so. */
const cleanUsername = (name: string) => name.replace(/[^\w?!.*]/g, '').slice(0, 30)

/** What the steps start from. */
export function startingUserInfo({ hasEmail, method, profileData }: RegistrationParams): UserInfo {
  const known = (field: keyof ProfileData) => textOrEmpty(profileData?.[field])
  const email = known('user_email')
  return {
    email: hasEmail && !isMadeUp(email) ? email : '',
    username: cleanUsername((method === 'ig' && known('username')) || known('user_name')),
    birthday: dayOf(known('birthday')),
    gender: parseGender(known('gender')),
    city: known('city'),
    cityJson: null,
  }
}
