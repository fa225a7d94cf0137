import type { ReactNode } from 'react'
import { type LayoutChangeEvent, Text, View } from 'react-native'
import type { CampaignRecord } from '@/campaigns/records'
import { ShadowHeader } from '@/components/ShadowHeader'
import { campaignDetailsAnimationSource, campaignDetailsAnimationSourceTikTok } from '@/core/AppConstants'
import { Strings } from '@/core/Strings'
import type { PhotoItemRecord } from '@/photos/records'
import { RemoteImage } from '@/platform/RemoteImage'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet } from '@/theme/scale'
import { CampaignDetailsStyle as looks } from '@/theme/sheets/CampaignDetailsStyle'
import { hasTimer } from '../phases'
import { HotPhotosStrip } from './HotPhotosStrip'
import { TopPhotosGrid } from './TopPhotosGrid'

interface Props {
  campaign: CampaignRecord
  /** Hides the title of the ranking and the waiting animation. */
  hidePlaceholder: boolean
  /** The list below isn't empty. */
  hasPhotos: boolean
  noMorePhotos: boolean
  topPhotos: PhotoItemRecord[]
  hotPhotos: PhotoItemRecord[]
  onPressTopPhoto: (index: number) => void
  /** The screen's tabs. */
  tabs: ReactNode
  /** The photos' tab is selected. */
  isPhotosTab: boolean
  onLayout: (event: LayoutChangeEvent) => void
}

/** The part between a campaign's buttons and its photos: titles, tabs, the top photos and the photos of the hour. */
export function CampaignDetailPhotoSections(props: Props) {
  const { campaign, hidePlaceholder, hasPhotos, topPhotos, hotPhotos, isPhotosTab } = props
  const { isChallenge, isTiktok, status, detailTitle, detailSubtitle } = campaign
  const isRanked = !!campaign.hasStartedRanking || !!campaign.hasStartedRandomRanking
  if (status === 'closed' && !isRanked) return null
  const isOpen = !hasTimer(campaign)
  const isWaiting =
    isChallenge && !isRanked && !hasPhotos && isOpen && props.noMorePhotos && !hidePlaceholder && isPhotosTab
  return (
    <View onLayout={props.onLayout}>
      {isOpen && (isChallenge || hasPhotos) && !hidePlaceholder && (
        <View style={styles.heading}>
          <Text style={[FontStyle.text_medium_17, styles.centred]}>{detailTitle}</Text>
          <Text style={[FontStyle.text_regular_12, styles.subtitle]}>{detailSubtitle}</Text>
        </View>
      )}
      {isOpen && isRanked && <ShadowHeader style={styles.shadow} />}
      {props.tabs}
      {isPhotosTab && (
        <>
          <TopPhotosGrid
            title={Strings.text_top10_quelvor_photos}
            titleStyle={styles.top}
            photos={topPhotos}
            campaign={campaign}
            onPressTopPhoto={props.onPressTopPhoto}
          />
          <HotPhotosStrip
            title={Strings.text_hot_quelvor_photos}
            titleStyle={styles.hot}
            photos={hotPhotos}
            campaign={campaign}
          />
          {hasPhotos && <Text style={[FontStyle.text_medium_13, styles.all]}>{Strings.text_all_quelvor_photos}</Text>}
        </>
      )}
      {isWaiting && (
        <RemoteImage
          source={isTiktok ? campaignDetailsAnimationSourceTikTok : campaignDetailsAnimationSource}
          style={looks.animationImageStyle}
        />
      )}
    </View>
  )
}

const styles = ScaledSheet.create({
  heading: { marginHorizontal: '25@s', marginBottom: '16@s', zIndex: 1 },
  centred: { textAlign: 'center' },
  subtitle: { textAlign: 'center', color: Colors.gray2 },
  shadow: { position: 'relative', top: 0 },
  top: { marginTop: '20@s', color: Colors.orange3 },
  hot: { marginTop: '20@s', color: Colors.red2 },
  all: { textAlign: 'center', marginTop: '20@s', paddingHorizontal: '15@s', marginBottom: '10@s' },
})
