import { remoteImage } from '@/core/AppConstants'
import { Strings } from '@/core/Strings'
import { Colors } from '@/theme/Colors'
import type { GlyphName } from '@/theme/Icon'

interface ScoreType {
  title: string
  subtitle: string
  /** Used where all kinds of score are shown together. */
  color: string
  /** Used in the ranking of this kind. */
  listColor: string
  /** The banner's gradient, with at least two colours. */
  banner: string[]
  /** The ring's gradient, from bottom to top. */
  ring: string[]
  /** A round picture. */
  icon?: { uri: string }
  /** The network's logo on the banner: a glyph or a white picture. */
  glyph?: GlyphName
  mark?: string
}

const singleColor = (color: string) => ({ color, listColor: color, banner: [color, color] })

const violet = 'rgb(90, 21, 195)'
const lightViolet = 'rgb(101, 22, 221)'
const facebook = 'rgb(24, 119, 242)'

/** The kinds of score that have rankings, in the order in which they are shown. */
export const scoreTypes = {
  social: {
    title: Strings.title_social_score,
    subtitle: Strings.text_ranking_social_score,
    color: lightViolet,
    listColor: violet,
    banner: [violet, lightViolet],
    ring: [violet, lightViolet],
    icon: remoteImage('score_social.webp'),
  },
  quelvor: {
    title: Strings.title_quelvor_score,
    subtitle: Strings.text_ranking_quelvor_score,
    ...singleColor(Colors.quelvorStart),
    ring: [Colors.quelvorStart, Colors.quelvorEnd],
    icon: remoteImage('score_quelvor.webp'),
  },
  instagram: {
    title: Strings.title_instagram_score,
    subtitle: Strings.text_ranking_instagram_score,
    ...singleColor('rgb(226, 49, 107)'),
    ring: [
      'rgb(133, 58, 181)',
      'rgb(194, 53, 134)',
      'rgb(226, 49, 107)',
      'rgb(250, 81, 82)',
      'rgb(246, 96, 65)',
      'rgb(248, 119, 53)',
      'rgb(252, 176, 69)',
    ],
    icon: remoteImage('score_instagram.webp'),
    glyph: 'instagram',
  },
  facebook: {
    title: Strings.title_facebook_score,
    subtitle: Strings.text_ranking_facebook_score,
    ...singleColor(facebook),
    ring: [facebook, 'rgb(12, 80, 169)'],
    icon: remoteImage('score_facebook.webp'),
    glyph: 'fb_fill',
  },
  tiktok: {
    title: Strings.title_tiktok_score,
    subtitle: Strings.text_ranking_tiktok_score,
    ...singleColor(Colors.totalBlack),
    ring: ['rgb(1, 242, 233)', 'rgb(255, 0, 79)'],
    icon: remoteImage('score_tiktok.webp'),
    mark: remoteImage('tiktok_white.webp').uri,
  },
} satisfies Record<string, ScoreType>

export type ScoreKey = keyof typeof scoreTypes

export const scoreKeys = Object.keys(scoreTypes) as ScoreKey[]

const unknown: ScoreType = { title: '', subtitle: '', ...singleColor(Colors.gray2), ring: [Colors.gray4, Colors.gray4] }

/** Finds a kind by the service's name for it. Unknown kinds are grey. */
export const scoreTypeOf = (key: string): ScoreType =>
  Object.hasOwn(scoreTypes, key) ? scoreTypes[key as ScoreKey] : unknown
