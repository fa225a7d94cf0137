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
  /** Replaces the item's own campaign. */
  campaign?: CampaignRecord
  isDetailCampaign?: boolean
  isSinglePhoto?: boolean
  showBoost?: boolean
  onResize?: () => void
  onMount?: (item: PhotoItemRecord) => void
}

/** A photo card and the gap below it, or nothing if this list doesn't show the photo. */
export const PhotoRow = memo(function PhotoRow({ item, campaign = item.campaign, onMount, ...looks }: Props) {
  const handleMount = useEffectEvent(() => onMount?.(item))
  useEffect(() => handleMount(), [])

  const { photo, user } = item
  const isAnonymous = !!campaign.hasStartedRandomRanking
  if (!canRenderFeedItem(photo, isAnonymous, looks.isDetailCampaign, looks.isSinglePhoto)) return null
  return (
    <View style={[listStyles.row, DashboardStyle.separator]}>
      <FeedItem {...looks} photo={photo} user={user} campaign={campaign} />
    </View>
  )
})
