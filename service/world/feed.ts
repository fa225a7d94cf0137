import type { CampaignFeedSection } from '../../src/campaigns/CampaignFeedService.ts'
import type { WorldCampaign } from '../builders.ts'
import { kindOf } from './campaigns.ts'
import { kinds } from './kinds.ts'
import type { Text } from './texts.ts'
import { dateTimeText } from './times.ts'

/** One row of the explore tab. */
export interface FeedSection extends Pick<CampaignFeedSection, 'size'> {
  id: number
  title: Text
  description?: Text
  campaigns: (campaign: WorldCampaign) => boolean
}

const chosen: Omit<FeedSection, 'id'>[] = [
  {
    title: { en: 'Fresh challenges', it: 'Nuove sfide', es: 'Retos nuevos' },
    size: 'large',
    description: {
      en: 'Join before the countdown runs out',
      it: 'Partecipa prima che scada il tempo',
      es: 'Participa antes de que se acabe el tiempo',
    },
    campaigns: ({ isChallenge, participation }) => !!isChallenge && !!participation?.canParticipate,
  },
  {
    title: { en: 'Vote now', it: 'Vota adesso', es: 'Vota ahora' },
    size: 'medium',
    description: {
      en: 'The photos are in, the stars are yours',
      it: 'Le foto ci sono, le stelle sono tue',
      es: 'Las fotos están, las estrellas son tuyas',
    },
    campaigns: ({ isChallenge, participation }) => !!isChallenge && !participation?.canParticipate,
  },
  {
    title: { en: 'With a reward', it: 'Con un premio', es: 'Con premio' },
    size: 'large',
    description: {
      en: 'Brands that say thank you in credits',
      it: 'Brand che ringraziano con i crediti',
      es: 'Marcas que dan las gracias con créditos',
    },
    campaigns: ({ typology }) => typology?.name === 'UGC',
  },
  {
    title: { en: 'Coming up', it: 'In arrivo', es: 'Próximamente' },
    size: 'medium',
    campaigns: ({ availableAt }) => (availableAt ?? '') > dateTimeText(new Date()),
  },
  {
    title: { en: 'Slow photography', it: 'Fotografia lenta', es: 'Fotografía lenta' },
    size: 'small',
    description: {
      en: 'Nothing moves, and that is the point',
      it: 'Non si muove niente, ed è questo il bello',
      es: 'Nada se mueve, y de eso se trata',
    },
    campaigns: ({ tags }) => tags.some(({ label }) => ['calm', 'macro', 'evening'].includes(label)),
  },
  {
    title: { en: 'Editor’s pick', it: 'Scelta dalla redazione', es: 'Elegido por la redacción' },
    size: 'medium',
    campaigns: ({ id }) => id === 106,
  },
  {
    title: { en: 'See who won', it: 'Scopri chi ha vinto', es: 'Mira quién ha ganado' },
    size: 'small',
    campaigns: ({ status }) => status === 'closed',
  },
]

/** First what looks best, then a row for each kind of campaign, then everything. */
export const demoFeed = () => ({
  id: 7,
  headerCampaign: 126 as number | null,
  sections: [
    ...chosen.map((section) => ({
      ...section,
      campaigns: (campaign: WorldCampaign) => kindOf(campaign) === null && section.campaigns(campaign),
    })),
    ...kinds().map(({ title, fields }, kind) => ({
      title,
      size: fields.typology ? ('large' as const) : ('medium' as const), // only large cards have the brand look
      campaigns: (campaign: WorldCampaign) => kindOf(campaign) === kind,
    })),
    {
      title: { en: 'All campaigns', it: 'Tutte le campagne', es: 'Todas las campañas' },
      size: 'medium' as const,
      description: { en: 'Everything, newest first', it: 'Tutte, dalla più nuova', es: 'Todas, desde la más nueva' },
      campaigns: () => true,
    },
  ].map((section, index): FeedSection => ({ id: index + 1, ...section })),
})
