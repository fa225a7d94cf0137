import { View } from 'react-native'
import anonymous from '@/assets/anonymous.webp'
import type { CampaignRecord } from '@/campaigns/records'
import { PhotoCampaignTitle } from '@/photos/PhotoCampaignTitle'
import { PhotoCardUserInfo } from '@/photos/PhotoCardUserInfo'
import { PhotoDescription } from '@/photos/PhotoDescription'
import { ReportButton } from '@/photos/ReportButton'
import type { PhotoAuthorRecord, PhotoRecord } from '@/photos/records'
import { RemoteImage } from '@/platform/RemoteImage'
import { ScaledSheet } from '@/theme/scale'
import { PhotoCardStyle } from '@/theme/sheets/PhotoCardStyle'
import { UserInfoBlockStyle } from '@/theme/sheets/UserInfoBlockStyle'
import { PHOTOCARD_PH_HEADER } from '@/theme/sizes'

interface Props {
  photo: PhotoRecord
  campaign: CampaignRecord
  user?: PhotoAuthorRecord
  isAnonymous: boolean
  isDetailCampaign?: boolean
  onResize?: () => void
}

/** Who has taken a photo, for which campaign, and what they say about it. */
export function PhotoHeader({ photo, campaign, user, isAnonymous, isDetailCampaign, onResize }: Props) {
  if (!user || isAnonymous)
    return (
      <View style={[PhotoCardStyle.headerAnonymousStyle, !isAnonymous && styles.authorIsGone]}>
        <RemoteImage source={anonymous} style={styles.anonymous} />
        <ReportButton
          photo={photo}
          campaign={campaign}
          isDetailCampaign={isDetailCampaign}
          style={UserInfoBlockStyle.reportButtonStyle}
        />
      </View>
    )

  // Kept with the photo, since its card comes and goes with the scroll.
  const noteUnfolded = (more: number) => {
    photo.unfolded = more
    onResize?.()
  }
  return (
    <View style={PhotoCardStyle.headerStyle}>
      <PhotoCardUserInfo user={user} photo={photo} campaign={campaign} isDetailCampaign={isDetailCampaign} />
      <PhotoCampaignTitle campaignId={campaign.id} title={campaign.title} enabled={!campaign.hasDeletedOwner} />
      {!!photo.message && (
        <PhotoDescription
          message={photo.message}
          hashtags={campaign.hashtags}
          campaign={campaign}
          campaignId={photo.campaignId}
          isUnfolded={!!photo.unfolded}
          onResize={noteUnfolded}
        />
      )}
    </View>
  )
}

const styles = ScaledSheet.create({
  anonymous: { width: '28@s', height: '28@s' },
  // As high as every list expects the card of a named author to be.
  authorIsGone: { height: PHOTOCARD_PH_HEADER },
})
