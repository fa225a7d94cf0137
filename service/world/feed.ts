/*
 * Defines the rows of the explore tab as predicates over campaigns, which are evaluated when
 * somebody asks and not when the feed is built. Each section has two of them: `campaigns` accepts
 * all that belong to its full list, and `row` accepts only those that no earlier section has
 * claimed. The order of the sections is therefore also their priority. Campaigns that belong to a
 * kind stay out of the chosen sections and appear under their kind.
 */
import type { CampaignFeedSection } from '../../src/campaigns/CampaignFeedService.ts'
import type { WorldCampaign } from '../builders.ts'
import { kindOf } from './campaigns.ts'
import { kinds } from './kinds.ts'
import { localized } from './texts.ts'
import { dateTimeText } from './times.ts'

/** One row of the explore tab. */
export interface FeedSection extends Pick<CampaignFeedSection, 'size'> {
  id: number
  title: string
  description?: string
  /** Whether the campaign is in the section's whole list. */
  campaigns: (campaign: WorldCampaign) => boolean
  /** Whether the campaign is in the section's row; no campaign is in two rows. */
  row: (campaign: WorldCampaign) => boolean
}

/**
 * The conditions may overlap, since the first match decides about the row. A closed challenge that
 * takes no more photos is in the lists of 'Vote now' and 'See who won', but in the row of the
 * former.
 */
const chosen: Omit<FeedSection, 'id' | 'row'>[] = [
  {
    title: localized('Fresh challenges', 'Nuove sfide', 'Retos nuevos'),
    size: 'large',
    description: localized(
      'Join before the countdown runs out',
      'Partecipa prima che scada il tempo',
      'Participa antes de que se acabe el tiempo',
    ),
    campaigns: ({ isChallenge, participation }) => !!isChallenge && !!participation?.canParticipate,
  },
  {
    title: localized('Vote now', 'Vota adesso', 'Vota ahora'),
    size: 'medium',
    description: localized(
      'The photos are in, the stars are yours',
      'Le foto ci sono, le stelle sono tue',
      'Las fotos están, las estrellas son tuyas',
    ),
    // The exact complement of the section above among challenges; one without participation data
    // lands here.
    campaigns: ({ isChallenge, participation }) => !!isChallenge && !participation?.canParticipate,
  },
  {
    title: localized('With a reward', 'Con un premio', 'Con premio'),
    size: 'large',
    description: localized(
      'Brands that say thank you in credits',
      'Brand che ringraziano con i crediti',
      'Marcas que dan las gracias con créditos',
    ),
    campaigns: ({ typology, status }) => typology?.name === 'UGC' && status !== 'closed',
  },
  {
    title: localized('Coming up', 'In arrivo', 'Próximamente'),
    size: 'medium',
    // Compares texts, which works because year, month, day and time have fixed widths and stand in
    // that order. A missing date becomes '', which sorts before every date, so such a campaign is
    // not coming up.
    campaigns: ({ availableAt }) => (availableAt ?? '') > dateTimeText(new Date()),
  },
  {
    title: localized('Slow photography', 'Fotografia lenta', 'Fotografía lenta'),
    size: 'small',
    description: localized(
      'Nothing moves, and that is the point',
      'Non si muove niente, ed è questo il bello',
      'Nada se mueve, y de eso se trata',
    ),
    campaigns: ({ tags }) => tags.some(({ label }) => ['calm', 'macro', 'leaves'].includes(label)),
  },
  {
    title: localized('Editor’s pick', 'Scelta dalla redazione', 'Elegido por la redacción'),
    size: 'medium',
    // Gets into this row only if none of the sections above accepts campaign 106.
    campaigns: ({ id }) => id === 106,
  },
  {
    title: localized('See who won', 'Scopri chi ha vinto', 'Mira quién ha ganado'),
    size: 'small',
    campaigns: ({ status }) => status === 'closed',
  },
]

/** First a selection, then a row for each kind of campaign, then all campaigns. */
export function demoFeed() {
  const sections: Omit<FeedSection, 'id' | 'row'>[] = [
    ...chosen.map((section) => ({
      ...section,
      // Wraps the condition once for both uses, so the full list and the row leave out the same
      // campaigns.
      campaigns: (campaign: WorldCampaign) => kindOf(campaign) === null && section.campaigns(campaign),
    })),
    ...kinds().map(({ title, fields }, kind) => ({
      title,
      size: fields.typology ? ('large' as const) : ('medium' as const), // only large cards have the brand look
      // `kind` is the position in kinds(), which has to be the number that kindOf gives.
      campaigns: (campaign: WorldCampaign) => kindOf(campaign) === kind,
    })),
    {
      title: localized('All campaigns', 'Tutte le campagne', 'Todas las campañas'),
      size: 'medium' as const,
      description: localized('Everything, newest first', 'Tutte, dalla più nuova', 'Todas, desde la más nueva'),
      // Accepts everything, so it must stay last: further up it would empty the rows below it. Its
      // own row gets only what is left over.
      campaigns: () => true,
    },
  ]
  // Compares object identity, so it needs the very objects in `sections`. The copies made below
  // still work, because row(section) is called with the original.
  const row = (section: (typeof sections)[number]) => (campaign: WorldCampaign) =>
    sections.find(({ campaigns }) => campaigns(campaign)) === section
  return {
    id: 7,
    headerCampaign: 126 as number | null,
    sections: sections.map((section, index): FeedSection => ({ id: index + 1, ...section, row: row(section) })),
  }
}
