import { PureComponent } from 'react'
import { View } from 'react-native'
import { PagedItems } from '@/api/PagedItems'
import { GlyphButton } from '@/components/GlyphButton'
import { SceneHeader } from '@/components/SceneHeader'
import { SEARCH_CAMPAIGNS_FILTER } from '@/core/AppConstants'
import { takeChange } from '@/navigation/changes'
import { Router } from '@/navigation/Router'
import type { SceneProps } from '@/navigation/SceneRoute'
import { forMembers } from '@/session/forMembers'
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
  /** A list in place of a section of the feed, such as the favourites. */
  forcedApiUrl?: string
}

const paginatorOf = ({ forcedApiUrl, templateId, sectionId }: CampaignFeedSectionParams) =>
  forcedApiUrl
    ? CampaignFeedService.buildCustomSectionPaginator(forcedApiUrl)
    : CampaignFeedService.buildSectionPaginator(templateId, sectionId)

const search = () => forMembers(() => Router.push('searchView', { selectedIndex: SEARCH_CAMPAIGNS_FILTER }))

/** All campaigns of one of the explore tab's rows, or the user's favourites. */
export class CampaignFeedSectionList extends PureComponent<CampaignFeedSectionParams & SceneProps> {
  private campaigns = new PagedItems(paginatorOf(this.props), { read: campaignsOf })

  componentDidMount() {
    this.props.scene.onEnter(this.enter)
  }

  // The detail has archived a campaign, or taken it from the favourites.
  private enter = () => {
    if (this.campaigns.state.items && takeChange('campaignsFeedList')) this.campaigns.reload()
  }

  render() {
    return (
      <View style={CommonStyle.flexTotal}>
        <SceneHeader title={this.props.title} onBack={this.props.scene.leave} style={CustomNavbarStyle.borderBottom}>
          <GlyphButton name="magnify" onPress={search} />
        </SceneHeader>
        <CampaignPages campaigns={this.campaigns} onPressCard={openCampaign} gap={scale(10)} />
      </View>
    )
  }
}
