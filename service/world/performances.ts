import type { PerformanceBoxRecord, PerformancesRecord } from '../../src/social-score/records.ts'
import type { Account } from './accounts.ts'
import { item } from './pictures.ts'
import { publishedEntries } from './profiles.ts'
import { localized } from './texts.ts'
import { dateTimeText } from './times.ts'
import { rankedPhotos } from './views.ts'
import type { World } from './world.ts'

export interface Period {
  /** The ISO week number; missing for a whole month. */
  week?: number
  month: number
  year: number
}

/** The period's first day, and the first day after the period. */
function edgesOf({ week, month, year }: Period) {
  const first = (monthIndex: number, day: number, ofYear = year) => dateTimeText(new Date(ofYear, monthIndex, day))
  if (!week) return [first(month - 1, 1), first(month, 1)] as const
  // The last days of a year may belong to the first week of the next year, and the first days to the last week of the
  // previous year.
  const weeksYear = year + (week === 1 && month === 12 ? 1 : 0) - (week > 50 && month === 1 ? 1 : 0)
  // 4 January is always in the first week.
  const monday = 4 - ((new Date(weeksYear, 0, 4).getDay() || 7) - 1) + (week - 1) * 7
  return [first(0, monday, weeksYear), first(0, monday + 7, weeksYear)] as const
}

/** The user's results between the two times. */
function achievementsOf(world: World, account: Account, [from, to]: readonly [string, string]) {
  const isWithin = (time?: string | null) => !!time && from <= time && time < to
  const sum = (amounts: unknown[]) => amounts.reduce<number>((total, amount) => total + Number(amount), 0)
  const photos = publishedEntries(world, account).filter(({ approvalDate }) => isWithin(approvalDate))
  const own = new Set(publishedEntries(world, account).map(({ id }) => id))
  return {
    photos: photos.length,
    stars: sum(photos.map(({ likesCount }) => likesCount)),
    votes: sum(photos.map(({ votesCount }) => votesCount)),
    credits: sum(
      world.movements.credits
        .filter(
          ({ accountId, amount, created_at }) => accountId === account.id && Number(amount) > 0 && isWithin(created_at),
        )
        .map(({ amount }) => amount),
    ),
    comments: world.comments.filter(
      ({ about, userId, createdAt }) =>
        about.kind === 'photo' && own.has(about.id) && userId !== account.id && isWithin(createdAt),
    ).length,
    victories: world.campaigns.filter(
      (campaign) =>
        campaign.isChallenge &&
        campaign.hasStartedRanking &&
        isWithin(campaign.enableRankingAt) &&
        rankedPhotos(world, campaign)[0]?.userId === account.id,
    ).length,
  }
}

type Box = [one: string, many: string, text: string, picture: string, rgb: string]

const boxes: Record<keyof ReturnType<typeof achievementsOf>, Box> = {
  photos: [
    localized('photo', 'foto', 'foto'),
    localized('photos', 'foto', 'fotos'),
    localized('Approved', 'Approvate', 'Aprobadas'),
    'medal',
    '0, 127, 255',
  ],
  stars: [
    localized('star', 'stella', 'estrella'),
    localized('stars', 'stelle', 'estrellas'),
    localized('On these photos', 'Su queste foto', 'En estas fotos'),
    'star',
    '250, 178, 0',
  ],
  votes: [
    localized('vote', 'voto', 'voto'),
    localized('votes', 'voti', 'votos'),
    localized('In challenges', 'Nelle sfide', 'En los retos'),
    'fire',
    '244, 39, 87',
  ],
  credits: [
    localized('credit', 'credito', 'crédito'),
    localized('credits', 'crediti', 'créditos'),
    localized('Earned', 'Guadagnati', 'Ganados'),
    'gift',
    '126, 190, 120',
  ],
  comments: [
    localized('comment', 'commento', 'comentario'),
    localized('comments', 'commenti', 'comentarios'),
    localized('On your photos', 'Alle tue foto', 'En tus fotos'),
    'book',
    '143, 53, 216',
  ],
  victories: [
    localized('challenge', 'sfida', 'reto'),
    localized('challenges', 'sfide', 'retos'),
    localized('Won', 'Vinte', 'Ganados'),
    'trophy',
    '34, 214, 196',
  ],
}

/** The number of earlier periods that the user can look at. */
const HISTORY = { week: 8, month: 3 }

/** Boxes with the value 0 are locked. The box of photos is animated: the user sees it being unlocked. */
export function performancesOf(world: World, account: Account, period: Period): PerformancesRecord {
  const achieved = Object.entries(achievementsOf(world, account, edgesOf(period)))
  return {
    userPerformances: achieved.map(([name, value]): PerformanceBoxRecord => {
      const [one, many, text, picture, rgb] = boxes[name as keyof typeof boxes]
      const look = { color: `rgb(${rgb})`, lightColor: `rgba(${rgb}, 0.15)`, image: item(picture) }
      return { value, label: value === 1 ? one : many, text, ...look, locked: !value, animated: name === 'photos' }
    }),
    loginStreak: account.loginStreak,
    numberHistorical: HISTORY[period.week ? 'week' : 'month'],
  }
}
