import type { SocialInfoBox } from '@/campaigns/records'
import type { ScoreKey } from './rankings/scoreTypes'

/** One line of a chart. */
export interface InsightChartSeries {
  /** One value per position; null is a gap in the line. */
  data: (number | null)[]
  /** Along the line, from its right end to its left. */
  colors: string[]
  /** Only the first line has a tooltip. */
  tooltipColor?: string
  tooltipTextColor?: string
}

/** A figure of some period, or a chart. */
export interface InsightRecord {
  title: string
  subTitle: string
  /** "chart" and "full" are as wide as the screen, others half as wide. */
  type?: string
  value: number
  /** The figure's unit. */
  valueString?: string
  color?: string
  /** The figure is a change, and shows its sign. */
  signed: boolean
  /** Percent against the period before. */
  trend?: number

  // Charts only; the lists have one entry per position.
  data?: InsightChartSeries[]
  dataX?: string[]
  /** Top of the scale, which begins at 0. */
  maxY?: number
  dataTooltipLabel?: string[]
}

/** What a user has reached on one social network. */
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
  /** From top to bottom. */
  colors: string[]
  /** A round picture. */
  labelSource?: string
  /** A glyph, shown where there is no `source`. */
  socialIconName: string
  socialMessage: string
  showBanner: boolean
}

export interface SocialScoreRecord {
  /** Of the last update; both are texts to show. */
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
  /** A glyph in place of the picture. */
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

/** The best of each kind of score, the very best first. */
export type TopRankingRecord = Partial<Record<ScoreKey, RankingUserRecord[]>>

/** Where the user stands in a ranking, or why nowhere. */
export interface RankingInfoRecord {
  isSocialConnected: boolean
  isClickable: boolean
  /** Both as they are to be shown. */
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
  /** Else of the day. */
  isWeekly: boolean
  list: BestOfRankingEntry[]
}

export interface BestOfRankingEntry {
  id: number
  /** In which the user is among the best; the app may not know it. */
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
  /** The user's own row has it in place of the two. */
  fullname?: string
  level: number
  isQuelvor: boolean
  challengeRanking: number
  /** From all its challenges. */
  challengeStars: number
}

export interface PerformancesRecord {
  userPerformances: PerformanceBoxRecord[]
  /** Days in a row on which the user has opened the app. */
  loginStreak: number
  /** How many earlier weeks, or months, there are. */
  numberHistorical: number
}

export interface PerformanceBoxRecord {
  value?: number | string
  /** The value's unit. */
  label: string
  text: string
  color?: string
  /** Behind the picture. */
  lightColor?: string
  image?: string
  /** Still to be earned. */
  locked: boolean
  /** Earned just now. */
  animated: boolean
}
