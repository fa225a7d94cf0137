/*
 * Builds the ranking requests and reads their replies into typed records. `rankingUsersOf` and
 * `participantsOf` accept unknown input and are exported, because the paged lists fetch their
 * pages through a paginator and convert the rows themselves.
 */
import { Api } from '@/api/Api'
import { Paginator } from '@/api/Paginator'
import { pathSegment } from '@/api/pathSegment'
import { countOf, isTrue, numberOrZero, partOf, recordOf, recordsOf, textOf, textOrEmpty, textsOf } from '@/api/read'
import { requireData } from '@/api/requireData'
import { deviceLocale } from '@/core/deviceFacts'
import type { UserEntryRecord } from '@/profiles/records'
import type {
  BestOfRankingEntry,
  BestOfRankingRecord,
  GeneralRankingRowRecord,
  RankingInfoRecord,
  RankingTime,
  RankingUserRecord,
  TopRankingRecord,
} from '../records'
import { scoreKeys } from './scoreTypes'

/**
 * Reads the rows of a full ranking as well as those of each podium, so a changed field affects
 * both.
 */
export const rankingUsersOf = (users: unknown) =>
  recordsOf<RankingUserRecord>(users, {
    id: numberOrZero,
    pictureUrl: textOf,
    username: textOrEmpty,
    name: textOrEmpty,
    score: numberOrZero,
  })

/** The participants of a competition, as rows of a user list. */
export const participantsOf = (rows: unknown): UserEntryRecord[] =>
  recordsOf<GeneralRankingRowRecord>(rows, {
    id: numberOrZero,
    picture: textOrEmpty,
    name: textOrEmpty,
    firstname: textOf,
    lastname: textOf,
    fullname: textOf,
    level: numberOrZero,
    isQuelvor: isTrue,
    challengeRanking: numberOrZero,
    challengeStars: numberOrZero,
  }).map(({ firstname, lastname, fullname, level, isQuelvor, ...row }) => ({
    ...row,
    full_name: fullname ?? [firstname, lastname].filter(Boolean).join(' '),
    user_level: level,
    is_quelvor: isQuelvor,
  }))

export const RankingPaginators = {
  buildRankingListPaginator: (time: string, typology: string) =>
    new Paginator(`api/ranking/all/${pathSegment(time)}/${pathSegment(typology)}`, 0, [{ deviceLocale }]),
}

export const RankingService = {
  /** Returns an empty record while there is no ranking yet. */
  async getTop(time: RankingTime) {
    // `requireData` is left out here, unlike in the other methods, because a reply without data is
    // a normal answer.
    const reply = await Api.get(`api/ranking/top/${time}`, { deviceLocale })
    // Makes one reader for each score key, such as { tiktok: rankingUsersOf }. A kind added to
    // `scoreKeys` is read without a change here.
    return recordOf<TopRankingRecord>(reply?.data, Object.fromEntries(scoreKeys.map((key) => [key, rankingUsersOf])))
  },

  async getInfo(time: string, typology: string) {
    const { data } = await requireData(Api.get(`api/ranking/info/${pathSegment(time)}/${pathSegment(typology)}`))
    return recordOf<RankingInfoRecord>(data, {
      isSocialConnected: isTrue,
      isClickable: isTrue,
      position: countOf,
      // The banner prints the score in a sentence, so an unreadable one becomes 0. `position` has
      // no such fallback.
      score: (score) => countOf(score) ?? 0,
      picture: textOf,
      username: textOrEmpty,
      socialBanner: partOf({ bannerTitle: textOrEmpty, bannerMessage: textOrEmpty }),
      period: textsOf,
    })
  },

  // Uses the path of `getTop` without a period; `isWeekly` in the reply tells which one it is
  // about.
  async getBestOf() {
    const { data } = await requireData(Api.get('api/ranking/top', { deviceLocale }))
    return recordOf<BestOfRankingRecord>(data, {
      isWeekly: isTrue,
      list: (entries) =>
        recordsOf<BestOfRankingEntry>(entries, {
          id: numberOrZero,
          social: textOrEmpty,
          username: textOrEmpty,
          pictureUrl: textOf,
        }),
    })
  },
}
