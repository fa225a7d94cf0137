import { PureComponent } from 'react'
import { StyleSheet, View } from 'react-native'
import type { CampaignRecord } from '@/campaigns/records'
import { InPauses } from '@/components/InPauses'
import { canRenderFeedItem, getCardHeight } from '@/photos/cardHeights'
import { listStyles } from '@/platform/listStyles'
import { DashboardStyle } from '@/theme/sheets/DashboardStyle'
import { CardPlaceholder } from './CardPlaceholder'
import { FeedItem } from './card/FeedItem'
import type { PhotoItemRecord } from './records'

interface Props {
  item: PhotoItemRecord
  /** In place of the item's own. */
  campaign?: CampaignRecord
  isDetailCampaign?: boolean
  isSinglePhoto?: boolean
  showBoost?: boolean
  onResize?: () => void
  onMount?: (item: PhotoItemRecord) => void
}

/** A photo's card and the gap below it; nothing for a photo that this list doesn't show. */
export class PhotoRow extends PureComponent<Props> {
  componentDidMount() {
    this.props.onMount?.(this.props.item)
  }

  render() {
    const { item, campaign = item.campaign, isDetailCampaign, isSinglePhoto } = this.props
    const isAnonymous = !!campaign.hasStartedRandomRanking
    if (!canRenderFeedItem(item.photo, isAnonymous, isDetailCampaign, isSinglePhoto)) return null
    const placeholder = (
      <View style={[styles.coming, { height: getCardHeight(item.photo, isAnonymous) }]}>
        <CardPlaceholder isStill />
      </View>
    )
    return (
      <View style={[listStyles.row, DashboardStyle.separator]}>
        <InPauses placeholder={placeholder}>
          <FeedItem {...this.props} photo={item.photo} user={item.user} campaign={campaign} />
        </InPauses>
      </View>
    )
  }
}

const styles = StyleSheet.create({
  // As pale as the pulsing shapes that it mostly follows.
  coming: { overflow: 'hidden', opacity: 0.5 },
})
