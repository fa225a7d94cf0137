import { memo, useEffect, useEffectEvent } from 'react'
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
export const PhotoRow = memo(function PhotoRow({ item, campaign = item.campaign, onMount, ...looks }: Props) {
  const tellMount = useEffectEvent(() => onMount?.(item))
  useEffect(() => tellMount(), [])

  const { photo, user } = item
  const isAnonymous = !!campaign.hasStartedRandomRanking
  if (!canRenderFeedItem(photo, isAnonymous, looks.isDetailCampaign, looks.isSinglePhoto)) return null
  const placeholder = (
    <View style={[styles.coming, { height: getCardHeight(photo, isAnonymous) }]}>
      <CardPlaceholder isStill />
    </View>
  )
  return (
    <View style={[listStyles.row, DashboardStyle.separator]}>
      <InPauses placeholder={placeholder}>
        <FeedItem {...looks} photo={photo} user={user} campaign={campaign} />
      </InPauses>
    </View>
  )
})

const styles = StyleSheet.create({
  // As pale as the pulsing shapes that it mostly follows.
  coming: { overflow: 'hidden', opacity: 0.5 },
})
