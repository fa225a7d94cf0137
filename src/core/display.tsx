import dayjs from 'dayjs'
import localizedFormat from 'dayjs/plugin/localizedFormat'
import relativeTime from 'dayjs/plugin/relativeTime'
import 'dayjs/locale/es'
import 'dayjs/locale/it'
import type { ReactElement } from 'react'
import {
  Image,
  type ImageRequireSource,
  type ImageSourcePropType,
  type StyleProp,
  Text,
  type TextStyle,
} from 'react-native'
import chat_icon_campaigns from '@/assets/chat_icon_campaigns.webp'
import chat_icon_communications from '@/assets/chat_icon_communications.webp'
import chat_icon_followers from '@/assets/chat_icon_followers.webp'
import level_bronze from '@/assets/level_bronze.webp'
import level_gold from '@/assets/level_gold.webp'
import level_platinum from '@/assets/level_platinum.webp'
import level_silver from '@/assets/level_silver.webp'
import level_wood from '@/assets/level_wood.webp'
import quality from '@/assets/quality.webp'
import quality5 from '@/assets/quality5.webp'
import {
  CATEGORY_CAMPAIGNS,
  CATEGORY_COMMUNICATIONS,
  CATEGORY_FOLLOWERS,
  USER_LEVEL_BRONZE,
  USER_LEVEL_GOLD,
  USER_LEVEL_SILVER,
  USER_LEVEL_WOOD,
} from '@/core/AppConstants'
import { deviceLocale } from '@/core/deviceFacts'
import { Strings } from '@/core/Strings'
import { Colors } from '@/theme/Colors'
import type { GlyphName } from '@/theme/Icon'

export { isIphoneX } from '@/theme/sizes'

dayjs.extend(localizedFormat)
dayjs.extend(relativeTime)
dayjs.locale(deviceLocale) // stays English for a language that isn't loaded

// Dates and times. `dayjs` reads the service's date-times ("YYYY-MM-DD HH:mm:ss") as local times. One that can't be
// read gives the empty text.

function formatted(date: Date | string, format: string) {
  const read = dayjs(date)
  return read.isValid() ? read.format(format) : ''
}

export const dateFormatLocale = (date: Date | string) => formatted(date, 'L')
export const timeFormatLocale = (date: Date | string) => formatted(date, 'LT')
/** "09 March 2024" */
export const dayMonthYear = (date: Date | string) => formatted(date, 'DD MMMM YYYY')
export const dateFromDb = (text: string) => dayjs(text).toDate()
/** When an account is deleted whose deletion is asked for now. */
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
 * The time from `b` to `a`, two date-times of the service: as a countdown shows it ("2 days 03:00:00"), or as a number
 * that is negative once `a` is past.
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

// Texts

export const capitalize = (text: string) => text.slice(0, 1).toUpperCase() + text.slice(1).toLowerCase()

/** The service writes some line breaks as a backslash and an "n". */
export const nl2br = (text: string) => text.replaceAll('\\n', '\n')

/** Stands right after a prize's title; empty when there is nothing to hurry for. */
export function getTextFromQuantityStore(quantity: number) {
  if (quantity === 0 || quantity > 100) return ''
  const text = quantity === 1 ? Strings.label_quantity_store_single : Strings.label_quantity_store_multi
  return `  ${Strings.formatString(text, quantity)}`
}

/** A text with `match` in bold where it first occurs; a list is looked for one after another, each behind the last. */
export function renderBoldMatchText(
  text: string,
  match: string | string[],
  baseStyle?: StyleProp<TextStyle>,
  boldStyle?: StyleProp<TextStyle>,
  plainStyle?: StyleProp<TextStyle>,
  boldColor?: string,
  color?: string,
): ReactElement {
  const [token, ...others] = Array.isArray(match) ? match : [match]
  const start = token ? text.indexOf(token) : -1
  if (!token || start < 0) return <Text style={[baseStyle, plainStyle, color ? { color } : null]}>{text}</Text>
  const rest = text.slice(start + token.length)
  return (
    <Text style={[baseStyle, color ? { color } : null]}>
      {text.slice(0, start)}
      <Text style={[boldStyle, boldColor ? { color: boldColor } : null]}>{token}</Text>
      {Array.isArray(match)
        ? renderBoldMatchText(rest, others, baseStyle, boldStyle, plainStyle, boldColor, color)
        : rest}
    </Text>
  )
}

// Looks

export interface LevelInfo {
  image: ImageRequireSource
  color: string
  color_badge: string
  /** "Gold level" */
  level_label: string
  /** "Gold" */
  label: string
}

const platinum: LevelInfo = {
  image: level_platinum,
  color: Colors.platinum,
  color_badge: Colors.platinum_o1,
  level_label: Strings.text_level_platinum,
  label: Strings.label_platinum,
}

const levels: Record<number, LevelInfo> = {
  [USER_LEVEL_WOOD]: {
    image: level_wood,
    color: Colors.wood,
    color_badge: Colors.wood_o1,
    level_label: Strings.text_level_wood,
    label: Strings.label_wood,
  },
  [USER_LEVEL_BRONZE]: {
    image: level_bronze,
    color: Colors.bronze,
    color_badge: Colors.bronze_o1,
    level_label: Strings.text_level_bronze,
    label: Strings.label_bronze,
  },
  [USER_LEVEL_SILVER]: {
    image: level_silver,
    color: Colors.silver,
    color_badge: Colors.silver_o1,
    level_label: Strings.text_level_silver,
    label: Strings.label_silver,
  },
  [USER_LEVEL_GOLD]: {
    image: level_gold,
    color: Colors.gold,
    color_badge: Colors.gold_o1,
    level_label: Strings.text_level_gold,
    label: Strings.label_gold,
  },
}

export const getLevelInfo = (level?: number | null): LevelInfo => levels[level ?? -1] ?? platinum

const walletCampaign = { icon: 'campaign-wallet', iconColor: Colors.walletIcon6 } as const
const walletTrophy = { icon: 'trophy-wallet', iconColor: Colors.walletIcon3 } as const
const walletCredit = { icon: 'credit-wallet', iconColor: Colors.walletIcon4 } as const

const walletLooks: Record<number | string, { icon: GlyphName; iconColor: string }> = {
  0: { icon: 'wallet-align', iconColor: Colors.walletIcon7 },
  1: walletCampaign,
  2: walletCampaign,
  3: walletCampaign,
  4: walletTrophy,
  5: walletCampaign,
  6: { icon: 'add-friends-wallet', iconColor: Colors.blue },
  7: walletTrophy,
  8: { icon: 'wallet-generic', iconColor: Colors.walletIcon1 },
  9: walletCredit,
  10: { icon: 'wallet-no-credit', iconColor: Colors.black },
  11: { icon: 'gift-card-wallet', iconColor: Colors.walletIcon2 },
  14: walletCredit,
  'upgrade-wallet': { icon: 'upgrade-wallet', iconColor: Colors.walletIcon5 },
  'credit-wallet': walletCredit,
  'send-wallet': { icon: 'send-qvt', iconColor: Colors.walletIcon8 },
}

/** The glyph of a wallet movement, by its type or kind. */
export const fromTypeToIcon = (type: number | 'upgrade-wallet' | 'credit-wallet' | 'send-wallet') =>
  walletLooks[type] ?? { icon: 'info' as const, iconColor: Colors.black }

const chatIcons: Record<number, ImageSourcePropType> = {
  [CATEGORY_COMMUNICATIONS]: chat_icon_communications,
  [CATEGORY_CAMPAIGNS]: chat_icon_campaigns,
  [CATEGORY_FOLLOWERS]: chat_icon_followers,
}

/** The icon of a notification category, when it has one. */
export function getImageFromChat(category: number, size: number) {
  const source = chatIcons[category]
  return source ? <Image source={source} style={{ width: size, height: size }} /> : null
}

/** The medal beside a quality from 0 to 5. */
export const computeUserQualityIcon = (value: number | string): ImageSourcePropType =>
  Number.parseInt(String(value), 10) === 5 ? quality5 : quality

/** A lighter colour, or with a negative fraction a darker one. Takes "#rrggbb" and "rgb(r, g, b)", and answers alike. */
export function shadeColor(color: string, fraction: number) {
  const isHex = color.length <= 7
  const channels = isHex
    ? [1, 3, 5].map((at) => Number.parseInt(color.slice(at, at + 2), 16))
    : color
        .slice(4)
        .split(',')
        .map((channel) => Number.parseInt(channel, 10))
  const target = fraction < 0 ? 0 : 255
  const shaded = channels.map((channel) => channel + Math.round((target - channel) * Math.abs(fraction)))
  return isHex
    ? `#${shaded.map((channel) => channel.toString(16).padStart(2, '0')).join('')}`
    : `rgb(${shaded.join(',')})`
}
