import type {
  BestOfRankingEntry,
  GeneralRankingRowRecord,
  RankingInfoRecord,
  RankingUserRecord,
} from '../../src/social-score/records.ts'
import { type Account, isNewcomer } from './accounts.ts'
import { showsPhotos } from './phases.ts'
import { networkOf, pointsOf } from './social-score.ts'
import { localized } from './texts.ts'
import { dateTimeText } from './times.ts'
import { visiblePhotos } from './views.ts'
import type { World } from './world.ts'

const DAY = 24 * 3600_000

interface Kind {
  network?: string
  /** A user's points in a week. */
  points: (account: Account) => number
}

const noise = (id: number, seed: number) => (id * 7919 + seed * 104729) % 97

/** The ranking contains the users who have linked the network, and some people of the demo world. */
const onNetwork = (filter: string, seed: number): Kind => {
  const network = networkOf(filter)
  const isOn = (account: Account) => network?.isLinked(account) || (account.id > 10 && account.id % 3 === 0)
  return {
    network: network?.name,
    points: (account) => (isOn(account) ? Math.round(account.quality * 20) + noise(account.id, seed) : 0),
  }
}

const kinds: Record<string, Kind> = {
  social: { points: (account) => pointsOf(account) + noise(account.id, 1) },
  quelvor: { points: ({ id, quality, level }) => Math.round(quality * 30) + level * 10 + noise(id, 2) },
  instagram: onNetwork('ig', 3),
  facebook: onNetwork('fb', 4),
  tiktok: onNetwork('tiktok', 5),
}

export const rankingKinds = Object.keys(kinds)

const times = { weekly: 1, daily: 7 }

const isTime = (time: string): time is keyof typeof times => Object.hasOwn(times, time)

/** All users with points, the best first; null for a ranking that doesn't exist. */
export function rankingOf({ accounts }: World, time: string, typology: string): RankingUserRecord[] | null {
  const kind = Object.hasOwn(kinds, typology) ? kinds[typology] : null
  if (!kind || !isTime(time)) return null
  return (
    accounts
      .filter(({ isBrand, state }) => !isBrand && state === 'active')
      // New accounts are left out until they have points.
      .filter((account) => !isNewcomer(account) || pointsOf(account))
      .map((account) => ({
        id: account.id,
        pictureUrl: account.picture,
        username: account.name,
        name: `${account.firstname} ${account.lastname}`.trim(),
        score: Math.floor(kind.points(account) / times[time]),
      }))
      .filter(({ score }) => score > 0)
      .sort((a, b) => b.score - a.score)
  )
}

/** The user's place, or how to get into the ranking. */
export function placeIn(ranking: RankingUserRecord[], account: Account, typology: string): RankingInfoRecord {
  const place = ranking.findIndex(({ id }) => id === account.id)
  const network = kinds[typology]?.network
  // The latest whole week, from Monday to Sunday.
  const sunday = new Date(Date.now() - (new Date().getDay() || 7) * DAY)
  return {
    isSocialConnected: place >= 0,
    isClickable: true,
    position: place + 1,
    score: ranking[place]?.score ?? 0,
    picture: account.picture,
    username: account.name,
    socialBanner: {
      bannerTitle: localized(
        'Link {0}',
        'Collega {0}',
        'Conecta {0}',
        network ?? localized('a network', 'un social', 'una red'),
      ),
      bannerMessage: localized(
        'Your place in this ranking is waiting for you.',
        'Il tuo posto in questa classifica ti aspetta.',
        'Tu puesto en esta clasificación te espera.',
      ),
    },
    period: [new Date(sunday.getTime() - 6 * DAY), sunday].map((date) => dateTimeText(date).slice(0, 10)),
  }
}

/** The two best users of each weekly ranking. */
export const bestOf = (world: World): BestOfRankingEntry[] =>
  [0, 1].flatMap((place) =>
    rankingKinds.flatMap((social) => {
      const user = rankingOf(world, 'weekly', social)?.[place]
      return user ? [{ id: user.id, social, username: user.username, pictureUrl: user.pictureUrl }] : []
    }),
  )

/** The number of challenges in each competition; in competition 8 none has begun. */
const competitions: Record<string, number> = { 7: 12, 8: 0 }

/** Everybody's stars in all challenges of a competition; null for a competition that doesn't exist. */
export function competitionRanking(world: World, id: string): GeneralRankingRowRecord[] | null {
  if (!Object.hasOwn(competitions, id)) return null
  const challenges = world.campaigns
    .filter((campaign) => campaign.isChallenge && showsPhotos(campaign))
    .slice(0, competitions[id])
  const stars = new Map<number, number>()
  for (const { userId, votesCount } of visiblePhotos(world, challenges))
    stars.set(userId, (stars.get(userId) ?? 0) + Number(votesCount))
  return [...stars]
    .sort(([, a], [, b]) => b - a)
    .flatMap(([userId, challengeStars], index) => {
      const account = world.account(userId)
      if (!account) return []
      const { name, firstname, lastname, picture, level, isQuelvor } = account
      return [
        {
          id: userId,
          name,
          firstname,
          lastname,
          picture,
          level,
          isQuelvor,
          challengeStars,
          challengeRanking: index + 1,
        },
      ]
    })
}
