import type { InsightRecord, SocialScoreEntryRecord, SocialScoreRecord } from '../../src/social-score/records.ts'
import type { Account } from './accounts.ts'
import { SERVICE } from './pictures.ts'
import { inEach, localized } from './texts.ts'
import { dateTimeText } from './times.ts'

interface Network {
  name: 'Instagram' | 'Facebook' | 'TikTok'
  filter: string
  glyph: string
  colors: string[]
  /** The network's part of the score, in tenths. */
  share: number
  isLinked: (account: Account) => boolean
  /** There are no scores from before the network was linked. */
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

/** The points of one day. They grow over the year, with small ups and downs. */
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
    socialMessage: localized(
      'What your posts on {0} bring you, and how it has grown.',
      'Quanto ti portano i tuoi post su {0}, e come è cresciuto.',
      'Lo que te aportan tus publicaciones en {0}, y cómo ha crecido.',
      name,
    ),
    showBanner: true,
    bannerIconName: glyph,
    bannerTitle: isLinked
      ? localized('More points with {0}', 'Più punti con {0}', 'Más puntos con {0}', name)
      : localized('Link {0}', 'Collega {0}', 'Conecta {0}', name),
    bannerMessage: isLinked
      ? localized(
          'Publish your approved photos there, too: each of them counts.',
          'Pubblica anche lì le tue foto approvate: contano tutte.',
          'Publica allí también tus fotos aprobadas: todas cuentan.',
        )
      : localized(
          'Your followers there count as soon as it is linked.',
          'I tuoi follower contano appena lo colleghi.',
          'Tus seguidores de allí cuentan en cuanto la conectes.',
        ),
    bannerLink: `${SERVICE}/en/how_it_works/${filter}`,
    bannerColors: colors.slice(-2),
  }
}

const dayText = (date: Date, format: Intl.DateTimeFormatOptions) =>
  inEach((language) => new Intl.DateTimeFormat(language === 'en' ? 'en-GB' : language, format).format(date))

/** The score of all networks, or of the given one. */
export function scoreOf(account: Account, network?: Network): SocialScoreRecord {
  const now = new Date()
  const shown = network ? [network] : networks
  const circle = sum(shown.filter(({ isLinked }) => isLinked(account)).map(({ share }) => share))
  return {
    hour: `${dateTimeText(now).slice(11, 13)}:00`,
    date: dayText(now, { day: 'numeric', month: 'long', year: 'numeric' }),
    socialScores: shown.map((one) => entryOf(account, one, one.share / circle)),
    ...(linkedTo(account).length > 0 && {
      bonusPhotos: {
        title: localized('Bonus photos', 'Foto bonus', 'Fotos bonus'),
        subTitle: localized(
          'Published within an hour of their approval',
          'Pubblicate entro un’ora dall’approvazione',
          'Publicadas en la hora siguiente a su aprobación',
        ),
        value: account.loginStreak,
        signed: true,
        valueString: localized('points', 'punti', 'puntos'),
        color: '#7B4BFF',
      },
    }),
  }
}

/** Each point of a chart is one day; the next point is `step` days later. */
const periods = {
  week: {
    points: 7,
    step: 1,
    label: { weekday: 'short' },
    within: localized('Within the last week', 'Nell’ultima settimana', 'En la última semana'),
  },
  month: {
    points: 7,
    step: 5,
    label: { day: 'numeric', month: 'numeric' },
    within: localized('Within the last month', 'Nell’ultimo mese', 'En el último mes'),
  },
  year: {
    points: 12,
    step: 30.4,
    label: { month: 'narrow' },
    within: localized('Within the last year', 'Nell’ultimo anno', 'En el último año'),
  },
} satisfies Record<string, { points: number; step: number; label: Intl.DateTimeFormatOptions; within: string }>

export type Period = keyof typeof periods

export const isPeriod = (text: string): text is Period => Object.hasOwn(periods, text)

export function insightsOf(account: Account, period: Period, network?: Network): InsightRecord[] {
  const shown = linkedTo(account).filter((linked) => !network || linked === network)
  if (!shown.length) return []
  const { points, step, label, within } = periods[period]
  const days = Array.from({ length: points }, (_, index) => Math.round((points - 1 - index) * step))
  const dates = days.map((daysAgo) => new Date(Date.now() - daysAgo * 24 * 3600_000))
  const lines = shown.map((line) => ({
    ...line,
    // On some days the score is missing, as if the network had not answered: the line has a gap.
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
      title: localized('Growth', 'Crescita', 'Crecimiento'),
      subTitle: within,
      value: now - before,
      signed: true,
      trend: Math.round((now / before - 1) * 100),
      color,
    },
    {
      title: localized('Average', 'Media', 'Media'),
      subTitle: localized('Points a day', 'Punti al giorno', 'Puntos al día'),
      value: Math.round(sum(totals) / points),
      signed: false,
      trend: 0,
      color,
    },
    {
      title: localized('Score', 'Punteggio', 'Puntuación'),
      subTitle: shown.map(({ name }) => name).join(' + '),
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
      title: localized('Best day', 'Giorno migliore', 'Mejor día'),
      subTitle: dayText(dates[totals.indexOf(best)] ?? new Date(), { day: 'numeric', month: 'long', year: 'numeric' }),
      type: 'full',
      value: best,
      valueString: localized('points', 'punti', 'puntos'),
      signed: false,
      color,
    },
    {
      title: localized('Days in a row', 'Giorni di fila', 'Días seguidos'),
      subTitle: localized('On which you came by', 'In cui hai aperto l’app', 'En los que has abierto la app'),
      value: account.loginStreak,
      signed: false,
      color,
    },
  ]
}
