import { memo, useEffect, useEffectEvent } from 'react'
import { View } from 'react-native'
import type { CampaignRecord } from '@/campaigns/records'
import { canRenderFeedItem } from '@/photos/cardHeights'
import { listStyles } from '@/platform/listStyles'
import { DashboardStyle } from '@/theme/sheets/DashboardStyle'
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
export const PhotoRow = memo(function PhotoRow({ item, campaign = item.campaign, onMount, ...looks }: Props) {
  const tellMount = useEffectEvent(() => onMount?.(item))
  useEffect(() => tellMount(), [])

  const { photo, user } = item
  const isAnonymous = !!campaign.hasStartedRandomRanking
  if (!canRenderFeedItem(photo, isAnonymous, looks.isDetailCampaign, looks.isSinglePhoto)) return null
  return (
    <View style={[listStyles.row, DashboardStyle.separator]}>
      <FeedItem {...looks} photo={photo} user={user} campaign={campaign} />
    </View>
  )
})
