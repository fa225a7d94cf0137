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

/** The author, the campaign and the caption of a photo card. */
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

  // Saved in the photo, because its card unmounts when the user scrolls away.
  const saveUnfolded = (more: number) => {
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
          onResize={saveUnfolded}
        />
      )}
    </View>
  )
}

const styles = ScaledSheet.create({
  anonymous: { width: '28@s', height: '28@s' },
  // Lists compute the height of this card as if it had an author.
  authorIsGone: { height: PHOTOCARD_PH_HEADER },
})
