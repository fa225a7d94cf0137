import type { SocialInfoBox } from '@/campaigns/records'
import type { ScoreKey } from './rankings/scoreTypes'

/** One line of a chart. */
export interface InsightChartSeries {
  /** One value per position; null is a gap in the line. */
  data: (number | null)[]
  /** The gradient along the line, from right to left. */
  colors: string[]
  /** Only the first line has a tooltip. */
  tooltipColor?: string
  tooltipTextColor?: string
}

/** A number for a period, or a chart. */
export interface InsightRecord {
  title: string
  subTitle: string
  /** "chart" and "full" are as wide as the screen, others half as wide. */
  type?: string
  value: number
  /** The unit of `value`. */
  valueString?: string
  color?: string
  /** The value is a change and is shown with its sign. */
  signed: boolean
  /** The change from the period before, in percent. */
  trend?: number

  // Charts only; the lists have one entry per position.
  data?: InsightChartSeries[]
  dataX?: string[]
  /** The highest value of the y axis, which begins at 0. */
  maxY?: number
  dataTooltipLabel?: string[]
}

/** A user's score on one social network. */
export interface SocialScoreEntryRecord extends SocialInfoBox {
  /** The network's key in requests: "fb" … */
  socialFilter: string
  isLinked: boolean
  /** In points. */
  value: number
  /** The arc's share of the full circle. */
  weight: number
  /** The filled share of the arc, 0 to 1. */
  progress: number
  /** The gradient, from top to bottom. */
  colors: string[]
  /** A round picture. */
  labelSource?: string
  /** A glyph, shown if there is no `source`. */
  socialIconName: string
  socialMessage: string
  showBanner: boolean
}

export interface SocialScoreRecord {
  /** The time and date of the last update, as texts to show. */
  hour?: string
  date?: string
  socialScores: SocialScoreEntryRecord[]
  bonusPhotos?: InsightRecord
}

/** A page that explains the score. */
export interface SocialScoreHelpRecord {
  title: string
  linkUrl: string
  imageUrl?: string
  /** A glyph, shown if there is no picture. */
  iconName: string
  iconColor?: string
  iconBackgroundColor?: string
}

export type RankingTime = 'weekly' | 'daily'

export interface RankingUserRecord {
  id: number
  pictureUrl?: string
  username: string
  /** The full name. */
  name: string
  score: number
}

/** The best users in each kind of score, the first place first. */
export type TopRankingRecord = Partial<Record<ScoreKey, RankingUserRecord[]>>

/** The user's place in a ranking, or a banner that explains why there is none. */
export interface RankingInfoRecord {
  isSocialConnected: boolean
  isClickable: boolean
  /** These two are shown as they are. */
  position?: number | string
  score: number | string
  picture?: string
  username: string
  /** Shown unless the network is connected. */
  socialBanner?: { bannerTitle: string; bannerMessage: string }
  /** The ranked week's first day and its last. */
  period: string[]
}

export interface BestOfRankingRecord {
  /** The best of the week; otherwise of the day. */
  isWeekly: boolean
  list: BestOfRankingEntry[]
}

export interface BestOfRankingEntry {
  id: number
  /** The kind of score in which the user is among the best. The app may not know it. */
  social: string
  username: string
  pictureUrl?: string
}

/** One participant of a competition. */
export interface GeneralRankingRowRecord {
  id: number
  picture: string
  name: string
  firstname?: string
  lastname?: string
  /** The signed-in user's row has this instead of `firstname` and `lastname`. */
  fullname?: string
  level: number
  isQuelvor: boolean
  challengeRanking: number
  /** The stars from all challenges of the competition. */
  challengeStars: number
}

export interface PerformancesRecord {
  userPerformances: PerformanceBoxRecord[]
  /** The number of days in a row on which the user has opened the app. */
  loginStreak: number
  /** The number of earlier weeks or months. */
  numberHistorical: number
}

export interface PerformanceBoxRecord {
  value?: number | string
  /** The unit of `value`. */
  label: string
  text: string
  color?: string
  /** The colour behind the picture. */
  lightColor?: string
  image?: string
  /** The user hasn't earned it yet. */
  locked: boolean
  /** Just earned: an opening lock is shown first. */
  animated: boolean
}
