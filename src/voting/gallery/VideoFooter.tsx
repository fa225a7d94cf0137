import { Animated, ScrollView } from 'react-native'
import type { CampaignRecord } from '@/campaigns/records'
import { StickyInputText } from '@/components/StickyInputText'
import { Strings } from '@/core/Strings'
import { PhotoCampaignTitle } from '@/photos/PhotoCampaignTitle'
import { PhotoCardUserInfo } from '@/photos/PhotoCardUserInfo'
import { PhotoDescription } from '@/photos/PhotoDescription'
import { openComments } from '@/photos/photoLists'
import type { PhotoItemRecord } from '@/photos/records'
import { Gradient } from '@/platform/Gradient'
import { Colors } from '@/theme/Colors'
import { ScaledSheet } from '@/theme/scale'
import { PaddingFromBottom } from '@/theme/sizes'
import { overPicture } from '../overPicture'

interface Props {
  item: PhotoItemRecord
  campaign: CampaignRecord
  opacity: Animated.Value
}

/** Author, campaign and caption of a video, and a link to its comments. Hidden while authors are anonymous. */
export function VideoFooter({ item: { user, photo }, campaign, opacity }: Props) {
  if (!user || campaign.hasStartedRandomRanking) return null
  return (
    <Animated.View style={[styles.place, { opacity }]}>
      <Gradient colors={['rgba(0, 0, 0, 0)', 'rgba(0, 0, 0, 0.7)']} style={styles.shade}>
        <PhotoCardUserInfo template="video" user={user} photo={photo} />
        <PhotoCampaignTitle
          campaignId={campaign.id}
          title={campaign.title}
          enabled={!campaign.hasDeletedOwner}
          textStyle={overPicture}
        />
        <ScrollView nestedScrollEnabled alwaysBounceVertical={false} style={styles.caption}>
          <PhotoDescription
            message={photo.message}
            hashtags={campaign.hashtags}
            campaign={campaign}
            campaignId={photo.campaignId}
            isVideo={campaign.mediaType === 'video'}
            textStyle={overPicture}
          />
        </ScrollView>
      </Gradient>
      <StickyInputText placeholder={Strings.label_write_comment_button} onPress={() => openComments(photo, true)} />
    </Animated.View>
  )
}

const styles = ScaledSheet.create({
  place: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    paddingBottom: PaddingFromBottom,
    backgroundColor: Colors.transparent,
    pointerEvents: 'box-none',
  },
  shade: { padding: '15@s', paddingTop: '140@s', pointerEvents: 'box-none' },
  /** Keeps an unfolded caption below the buttons at the side, also on a short screen. */
  caption: { flexGrow: 0, maxHeight: '200@s' },
})
