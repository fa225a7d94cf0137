import { Api } from '@/api/Api'
import { pathSegment } from '@/api/pathSegment'
import { isTrue, numberOf, numberOrZero, partOf, recordOf, recordsOf, textOf, textOrEmpty, textsOf } from '@/api/read'
import { requireData } from '@/api/requireData'
import { boxFields } from '@/campaigns/campaignOf'
import { SS_WEEK_FILTER } from '@/core/AppConstants'
import type {
  InsightChartSeries,
  InsightRecord,
  SocialScoreEntryRecord,
  SocialScoreHelpRecord,
  SocialScoreRecord,
} from './records'

async function requestScores(userId: number, filter = '', period = '') {
  const pieces = [...[period, filter].filter(Boolean), userId].map(pathSegment)
  return (await requireData(Api.get(`/api/users-social-scores/scores/${pieces.join('/')}`))).data
}

/** Reads a picture's URL, which the service sends as a text or as `{ uri }`. */
const addressOf = (value: unknown) => textOf(value) ?? textOf(recordOf<{ uri?: unknown }>(value).uri)

/** Reads a list without skipping invalid entries: the others must keep their positions. */
const eachOf =
  <Item>(read: (value: unknown) => Item) =>
  (value: unknown) =>
    Array.isArray(value) ? value.map(read) : []

const labelsOf = eachOf((value) => (typeof value === 'number' ? String(value) : textOrEmpty(value)))

const insightFields = {
  title: textOrEmpty,
  subTitle: textOrEmpty,
  type: textOf,
  value: numberOrZero,
  valueString: textOf,
  color: textOf,
  signed: isTrue,
  trend: numberOf,
  data: (lines: unknown) =>
    recordsOf<InsightChartSeries>(lines, {
      data: eachOf((value) => numberOf(value) ?? null),
      colors: textsOf,
      tooltipColor: textOf,
      tooltipTextColor: textOf,
    }),
  dataX: labelsOf,
  maxY: numberOf,
  dataTooltipLabel: labelsOf,
}

const entryFields = {
  ...boxFields,
  socialFilter: textOrEmpty,
  isLinked: isTrue,
  value: numberOrZero,
  weight: numberOrZero,
  progress: (value: unknown) => Math.min(Math.max(numberOrZero(value), 0), 1),
  colors: textsOf,
  source: addressOf,
  labelSource: addressOf,
  socialIconName: textOrEmpty,
  socialMessage: textOrEmpty,
  showBanner: isTrue,
}

export const SocialScoreService = {
  async getSocialScoreHelp() {
    const { data } = await requireData(Api.get('/api/settings/social-score-help'))
    return recordsOf<SocialScoreHelpRecord>(data, {
      title: textOrEmpty,
      linkUrl: textOrEmpty,
      imageUrl: textOf,
      iconName: textOrEmpty,
      iconColor: textOf,
      iconBackgroundColor: textOf,
    })
  },

  /** Returns a user's score on all networks, or only on the network with the key `filter`. */
  async getSocialScore(userId: number, filter?: string) {
    return recordOf<SocialScoreRecord>(await requestScores(userId, filter), {
      hour: textOf,
      date: textOf,
      socialScores: (scores) => recordsOf<SocialScoreEntryRecord>(scores, entryFields),
      bonusPhotos: partOf<InsightRecord>(insightFields),
    })
  },

  /** Returns how the score has developed in the last week, month or year. */
  getInsights: async (userId: number, filter?: string, period: string = SS_WEEK_FILTER) =>
    recordsOf<InsightRecord>(await requestScores(userId, filter, period), insightFields),
}
