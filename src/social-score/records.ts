import type { SocialInfoBox } from '@/campaigns/records'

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
