import { PureComponent } from 'react'
import { Text, View } from 'react-native'
import type { CampaignRecord } from '@/campaigns/records'
import { ImagePH } from '@/components/ImagePH'
import { UserLevelImage } from '@/components/UserLevelImage'
import { PHOTOCARD_PH_FOOTER, PHOTOCARD_PH_FOOTER_COMMENT_BUTTON, PHOTOCARD_PH_HEADER } from '@/core/AppConstants'
import { GLOBAL_PHOTOS_LIKES, withGlobal } from '@/core/GlobalState'
import { canRenderFeedItem, getImageSizeWithAspectRatio } from '@/core/imageSizes'
import type { PhotoAuthorRecord, PhotoRecord } from '@/photos/records'
import { FontStyle } from '@/theme/FontStyle'
import { scale } from '@/theme/scale'
import { PhotoCardStyle as styles } from '@/theme/sheets/PhotoCardStyle'

interface Props {
  photo: PhotoRecord
  /** The photo's, or the one that the list is about. */
  campaign: CampaignRecord
  /** Absent while the campaign's ranking is anonymous. */
  user?: PhotoAuthorRecord
  /** Inside a campaign's own gallery, which also shows photos without an author. */
  isDetailCampaign?: boolean
  /** The only one of its list. */
  isSinglePhoto?: boolean
  /** May show that the entry earns the social bonus. */
  showBoost?: boolean
  /** Its caption has been folded or unfolded: a list with heights reckoned ahead reckons them again. */
  onResize?: () => void
  isDelete: boolean
}

class Card extends PureComponent<Props> {
  render() {
    const { photo, campaign, user, isDetailCampaign, isSinglePhoto, isDelete } = this.props
    const isAnonymous = !!campaign.hasStartedRandomRanking
    if (isDelete || !canRenderFeedItem(photo, isAnonymous, isDetailCampaign, isSinglePhoto)) return null
    const { WindowWidth: width, heightImage: height } = getImageSizeWithAspectRatio(photo.width, photo.height)
    return (
      <View style={styles.containerStyle}>
        <View style={{ height: PHOTOCARD_PH_HEADER, padding: scale(15) }}>
          <UserLevelImage uri={user?.picture} size={scale(35)} level={user?.level} />
          <Text style={FontStyle.text_medium_13}>{user?.name}</Text>
        </View>
        <ImagePH source={{ uri: photo.pictureMedium }} resizeMode="contain" style={{ width, height }} />
        <View style={{ height: PHOTOCARD_PH_FOOTER + (isAnonymous ? 0 : PHOTOCARD_PH_FOOTER_COMMENT_BUTTON) }} />
      </View>
    )
  }
}

/** A photo in any vertical list: its author and campaign, the picture, and what can be done with it. */
export const FeedItem = withGlobal((get, { photo }: { photo: PhotoRecord }) => ({
  isDelete: !!get(GLOBAL_PHOTOS_LIKES)[photo.id]?.isDelete,
}))(Card)
