import { Strings } from '@/core/Strings'
import type { SceneRoute } from '@/navigation/SceneRoute'
import { CampaignFeed } from './feed/CampaignFeed'
import type { CampaignFeedSectionParams } from './lists/CampaignFeedSectionList'
import type { SearchViewParams } from './search/SearchView'
import type { SimpleSearchViewParams } from './search/SimpleSearchView'
import type { TagParams } from './tag/TagDetail'

export interface CampaignScenes {
  campaignsList: undefined
  tag: TagParams
  campaignFeedSection: CampaignFeedSectionParams
  campaignWizardList: { locale: string }
  searchView: SearchViewParams
  // biome-ignore lint/suspicious/noExplicitAny: the screen that opens it decides what is searched
  simpleSearchView: SimpleSearchViewParams<any>
}

export const campaignScenes: SceneRoute[] = [
  {
    key: 'campaignsList',
    component: CampaignFeed,
    isTab: true,
    initial: true,
    iconName: 'campaign',
    title: Strings.title_explore,
  },
  { key: 'tag', load: () => import('./tag/TagDetail').then((m) => m.TagDetail) },
  {
    key: 'campaignFeedSection',
    load: () => import('./lists/CampaignFeedSectionList').then((m) => m.CampaignFeedSectionList),
  },
  { key: 'campaignWizardList', load: () => import('./lists/CampaignWizardList').then((m) => m.CampaignWizardList) },
  { key: 'searchView', hidesUploads: true, load: () => import('./search/SearchView').then((m) => m.SearchView) },
  {
    key: 'simpleSearchView',
    hidesUploads: true,
    load: () => import('./search/SimpleSearchView').then((m) => m.SimpleSearchView),
  },
]
