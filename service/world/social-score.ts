import type { InsightRecord, SocialScoreEntryRecord, SocialScoreRecord } from '../../src/social-score/records.ts'
import type { Account } from './accounts.ts'
import { SERVICE } from './pictures.ts'
import { dateTimeText } from './times.ts'

interface Network {
  name: 'Instagram' | 'Facebook' | 'TikTok'
  filter: string
  glyph: string
  colors: string[]
  /** Of all points that a user can have. */
  share: number
  isLinked: (account: Account) => boolean
  /** A year of scores begins with the day on which the network was linked. */
  linkedDaysAgo: number
}

const networks: Network[] = [
  {
    name: 'Instagram',
    filter: 'ig',
    glyph: 'instagram',
    colors: ['#F9A03F', '#E1306C', '#833AB4'],
    share: 5,
    isLinked: ({ instagram }) => !!instagram,
    linkedDaysAgo: 900,
  },
  {
    name: 'Facebook',
    filter: 'fb',
    glyph: 'fb_fill',
    colors: ['#38BDF8', '#1877F2'],
    share: 3,
    isLinked: ({ facebook }) => !!facebook,
    linkedDaysAgo: 200,
  },
  {
    name: 'TikTok',
    filter: 'tiktok',
    glyph: 'tiktok',
    colors: ['#25F4EE', '#FE2C55'],
    share: 2,
    isLinked: ({ tiktok }) => !!tiktok && !tiktok.isPending,
    linkedDaysAgo: 0,
  },
]

export const networkOf = (filter: string) => networks.find((network) => network.filter === filter)

const linkedTo = (account: Account) => networks.filter(({ isLinked }) => isLinked(account))

/** The points of one day; it grows over the year, a little up and down. */
function pointsOn(daysAgo: number, { id, quality }: Account, { share }: Network) {
  const growth = 1 - daysAgo / 500
  const mood = Math.sin((daysAgo + id) / 2) * 3 + Math.sin((daysAgo + share * 20) / 40) * 4
  return Math.max(1, Math.round(quality * share * 4 * growth + mood))
}

const sum = (values: number[]) => values.reduce((total, value) => total + value, 0)

export const pointsOf = (account: Account) => sum(linkedTo(account).map((network) => pointsOn(0, account, network)))

function entryOf(account: Account, network: Network, weight: number): SocialScoreEntryRecord {
  const { name, filter, glyph, colors } = network
  const isLinked = network.isLinked(account)
  const value = isLinked ? pointsOn(0, account, network) : 0
  return {
    socialName: name,
    socialFilter: filter,
    isLinked,
    value,
    weight: isLinked ? weight : 0,
    progress: Math.min(1, value / 100),
    colors,
    labelSource: `${SERVICE}/public/uploads/images/score_${name.toLowerCase()}.webp`,
    socialIconName: glyph,
    socialMessage: `What your posts on ${name} bring you, and how it has grown.`,
    showBanner: true,
    bannerIconName: glyph,
    bannerTitle: isLinked ? `More points with ${name}` : `Link ${name}`,
    bannerMessage: isLinked
      ? 'Publish your approved photos there, too: each of them counts.'
      : 'Your followers there count as soon as it is linked.',
    bannerLink: `${SERVICE}/en/how_it_works/${filter}`,
    bannerColors: colors.slice(-2),
  }
}

const dayText = (date: Date, format: Intl.DateTimeFormatOptions) =>
  new Intl.DateTimeFormat('en-GB', format).format(date)

/** The score of all networks, or of the one. */
export function scoreOf(account: Account, network?: Network): SocialScoreRecord {
  const now = new Date()
  const shown = network ? [network] : networks
  const circle = sum(shown.filter(({ isLinked }) => isLinked(account)).map(({ share }) => share))
  return {
    hour: `${dateTimeText(now).slice(11, 13)}:00`,
    date: dayText(now, { day: '2-digit', month: '2-digit', year: 'numeric' }),
    socialScores: shown.map((one) => entryOf(account, one, one.share / circle)),
    ...(linkedTo(account).length > 0 && {
      bonusPhotos: {
        title: 'Bonus photos',
        subTitle: 'Published within an hour of their approval',
        value: account.loginStreak,
        signed: true,
        valueString: 'points',
        color: '#7B4BFF',
      },
    }),
  }
}

/** Each point of a chart is a day; on the way from one to the next lie `step` days. */
const periods = {
  week: { points: 7, step: 1, label: { weekday: 'short' } },
  month: { points: 7, step: 5, label: { day: 'numeric', month: 'numeric' } },
  year: { points: 12, step: 30.4, label: { month: 'narrow' } },
} satisfies Record<string, { points: number; step: number; label: Intl.DateTimeFormatOptions }>

export type Period = keyof typeof periods

export const isPeriod = (text: string): text is Period => Object.hasOwn(periods, text)

export function insightsOf(account: Account, period: Period, network?: Network): InsightRecord[] {
  const shown = linkedTo(account).filter((linked) => !network || linked === network)
  if (!shown.length) return []
  const { points, step, label } = periods[period]
  const days = Array.from({ length: points }, (_, index) => Math.round((points - 1 - index) * step))
  const dates = days.map((daysAgo) => new Date(Date.now() - daysAgo * 24 * 3600_000))
  const lines = shown.map((line) => ({
    ...line,
    // Once in a while a network can't be asked, and the line has a gap.
    data: days.map((daysAgo) =>
      daysAgo > line.linkedDaysAgo || daysAgo % 50 === 4 ? null : pointsOn(daysAgo, account, line),
    ),
  }))
  const totalOn = (daysAgo: number) => sum(shown.map((line) => pointsOn(daysAgo, account, line)))
  const totals = days.map(totalOn)
  const [now, before, best] = [totalOn(0), totals[0] ?? 0, Math.max(...totals)]
  const color = shown[0]?.colors.at(-1)
  return [
    {
      title: 'Growth',
      subTitle: `Within the last ${period}`,
      value: now - before,
      signed: true,
      trend: Math.round((now / before - 1) * 100),
      color,
    },
    {
      title: 'Average',
      subTitle: 'Points a day',
      value: Math.round(sum(totals) / points),
      signed: false,
      trend: 0,
      color,
    },
    {
      title: 'Score',
      subTitle: shown.map(({ name }) => name).join(' and '),
      type: 'chart',
      value: now,
      signed: false,
      data: lines.map(({ data, colors }) => ({
        data,
        colors,
        tooltipColor: colors.at(-1),
        tooltipTextColor: colors[0],
      })),
      dataX: dates.map((date) => dayText(date, label)),
      maxY: Math.ceil(Math.max(...lines.flatMap(({ data }) => data.map(Number))) / 10) * 10,
      dataTooltipLabel: dates.map((date) => dayText(date, { day: 'numeric', month: 'long' })),
    },
    {
      title: 'Best day',
      subTitle: dayText(dates[totals.indexOf(best)] ?? new Date(), { day: 'numeric', month: 'long', year: 'numeric' }),
      type: 'full',
      value: best,
      valueString: 'points',
      signed: false,
      color,
    },
    { title: 'Days in a row', subTitle: 'On which you came by', value: account.loginStreak, signed: false, color },
  ]
}
