import { Api } from '@/api/Api'
import { type PaginatedPage, Paginator } from '@/api/Paginator'
import { numberOf, numberOrZero, recordsOf, textOf, textOrEmpty, withFlags } from '@/api/read'
import { requireData } from '@/api/requireData'
import { DateUtils } from '@/core/DateUtils'
import { deviceLocale } from '@/core/deviceFacts'
import type { ChallengeSliderItem, PhotoItemRecord } from './records'

export type FeedPage = { list: PaginatedPage<PhotoItemRecord> }
export type ChallengesPage = PaginatedPage<ChallengeSliderItem>

/** A user found when the viewer reports a photo's real author. */
export interface FeedSearchUser {
  id: number
  title: string
  picture?: string
}

const challengeFields = {
  id: numberOrZero,
  title: textOrEmpty,
  picture: textOrEmpty,
  challengeVersion: (value: unknown) => (numberOf(value) === 2 ? 2 : 1),
  openAt: textOrEmpty,
} as const

/** Reads a list of challenges, except those without an id. */
export const challengesOf = (value: unknown) =>
  recordsOf<ChallengeSliderItem>(value, challengeFields)
    .filter(({ id }) => id)
    .map(withFlags)

const now = () => DateUtils.formatDateYMDHisUTC(new Date())

/** A paginator sends the time when it was built with every page, so that new items don't shift the pages. */
export const FeedService = {
  /** Photos of all users, of one campaign, or from another `apiUrl`. */
  buildFeedPaginator(campaignId?: number, apiUrl = 'api/feed') {
    const params = { requestDate: now(), requestLocale: deviceLocale }
    return campaignId === undefined
      ? new Paginator<FeedPage>(apiUrl, 0, [params], 'list')
      : new Paginator<FeedPage>('api/feed/filtered', 0, [{ ...params, campaignId }], 'list')
  },

  buildChallengesFeedPaginator: () => new Paginator<ChallengesPage>('api/feed/challenges', 0, [{ requestDate: now() }]),

  /** Finds users by "@" and a part of their name, except the photo's author. */
  async requestSearch(query: string, user_id_photo: number) {
    const { data } = await requireData(Api.get('api/feed/search', { query, user_id_photo }))
    const users = recordsOf<FeedSearchUser>(data, { id: numberOrZero, title: textOrEmpty, picture: textOf })
    return users.filter(({ id, title }) => id && title)
  },
}
