import { View } from 'react-native'
import { PagedItems } from '@/api/PagedItems'
import { GlyphButton } from '@/components/GlyphButton'
import { SceneHeader } from '@/components/SceneHeader'
import { SEARCH_CAMPAIGNS_FILTER } from '@/core/AppConstants'
import { useInstance, useStateOf } from '@/core/Model'
import { useReload } from '@/navigation/changes'
import { Router } from '@/navigation/Router'
import type { SceneProps } from '@/navigation/SceneRoute'
import { requireSignIn } from '@/session/requireSignIn'
import { CommonStyle } from '@/theme/CommonStyle'
import { scale } from '@/theme/scale'
import { CustomNavbarStyle } from '@/theme/sheets/CustomNavbarStyle'
import { CampaignFeedService } from '../CampaignFeedService'
import { campaignsOf } from '../campaignOf'
import { openCampaign } from '../openCampaign'
import { CampaignPages } from './CampaignPages'

export interface CampaignFeedSectionParams {
  title: string
  templateId?: number | string
  sectionId?: number | string
  /** The address of a list that isn't a section of the feed, such as the favourites. */
  forcedApiUrl?: string
}

const paginatorOf = ({ forcedApiUrl, templateId, sectionId }: Omit<CampaignFeedSectionParams, 'title'>) =>
  forcedApiUrl
    ? CampaignFeedService.buildCustomSectionPaginator(forcedApiUrl)
    : CampaignFeedService.buildSectionPaginator(templateId, sectionId)

const search = () => requireSignIn(() => Router.push('searchView', { selectedIndex: SEARCH_CAMPAIGNS_FILTER }))

/** All campaigns of one of the explore tab's rows, or the user's favourites. */
export function CampaignFeedSectionList({ title, scene, ...section }: CampaignFeedSectionParams & SceneProps) {
  const campaigns = useInstance(() => new PagedItems(paginatorOf(section), { read: campaignsOf }))
  const { items } = useStateOf(campaigns)
  // The detail has hidden a campaign, or removed it from the favourites.
  useReload(scene, !!items && 'campaignsFeedList', campaigns.reload)
  return (
    <View style={CommonStyle.flexTotal}>
      <SceneHeader title={title} onBack={scene.leave} style={CustomNavbarStyle.borderBottom}>
        <GlyphButton name="magnify" onPress={search} />
      </SceneHeader>
      <CampaignPages campaigns={campaigns} onPressCard={openCampaign} gap={scale(10)} />
    </View>
  )
}
