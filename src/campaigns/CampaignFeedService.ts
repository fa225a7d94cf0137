import { Api } from '@/api/Api'
import { type PaginatedPage, Paginator } from '@/api/Paginator'
import { pathSegment } from '@/api/pathSegment'
import { recordOf, recordsOf, textOf, textOrEmpty } from '@/api/read'
import { requireData } from '@/api/requireData'
import { deviceLocale } from '@/core/deviceFacts'
import { campaignOf, campaignsOf } from './campaignOf'
import type { CampaignRecord } from './records'

type Id = number | string

/** A row of the explore tab. */
export interface CampaignFeedSection {
  id: Id
  /** The title of the screen with all campaigns of the row. */
  name: string
  /** Rows with any other size are for newer versions of the app, and are skipped. */
  size: 'small' | 'medium' | 'large'
  /** Below the row's heading. */
  description?: string
}

/** The content of the explore tab. */
export interface CampaignFeedTemplate {
  id: Id
  template?: { headerCampaign?: CampaignRecord | null; sections?: CampaignFeedSection[] | null }
}

export interface SectionContent {
  /** The row's heading. */
  title?: string
  campaigns?: CampaignRecord[]
}

export type CampaignPage = PaginatedPage<CampaignRecord>
export type SectionPage = { campaigns: CampaignPage }

const FEED = 'api/campaigns/feed'

const fetchData = async (path: string) => (await requireData(Api.get(path, { requestLocale: deviceLocale }))).data

const templateFields = {
  headerCampaign: campaignOf,
  sections: (value: unknown) => recordsOf<CampaignFeedSection>(value, { name: textOrEmpty, description: textOf }),
}

const listOf = (path: string) => new Paginator<SectionPage>(path, 0, [{ requestLocale: deviceLocale }], 'campaigns')

/** Loads the content of the explore tab, and the lists that it leads to. */
export const CampaignFeedService = {
  requestTemplate: async () =>
    recordOf<CampaignFeedTemplate>(await fetchData(FEED), {
      template: (value) => (value ? recordOf(value, templateFields) : undefined),
    }),

  async requestTemplateSection(templateId: Id | null | undefined, sectionId: Id | null | undefined) {
    if (!templateId || !sectionId) throw 'Missing parameters'
    return recordOf<SectionContent>(await fetchData(`${FEED}/${pathSegment(templateId)}/${pathSegment(sectionId)}`), {
      title: textOf,
      campaigns: campaignsOf,
    })
  },

  buildSectionPaginator(feedId: Id | null | undefined, sectionId: Id | null | undefined) {
    if (!feedId) throw new Error('buildSectionPaginator needs a feedId!')
    if (sectionId === null || sectionId === undefined) throw new Error('buildSectionPaginator needs a sectionId!')
    return listOf(`${FEED}/${pathSegment(feedId)}/${pathSegment(sectionId)}`)
  },

  /** A list that isn't a section, such as the favourites. */
  buildCustomSectionPaginator: listOf,

  buildWizardListPaginator(locale: string | null | undefined) {
    if (!locale) throw new Error('buildWizardListPaginator need a locale!')
    return new Paginator<CampaignPage>(`${FEED}/wizard/${pathSegment(locale)}`)
  },
}
