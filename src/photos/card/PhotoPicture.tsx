import { PureComponent } from 'react'
import { View } from 'react-native'
import { ImagePH } from '@/components/ImagePH'
import { GLOBAL_PHOTOS_LIKES, withGlobal } from '@/core/GlobalState'
import { getImageSizeWithAspectRatio } from '@/core/imageSizes'
import { CampaignDetailsPhotoIcon } from '@/photos/CampaignDetailsPhotoIcon'
import { ImageZoomResponder } from '@/photos/ImageZoomResponder'
import { PhotoBadges } from '@/photos/PhotoBadges'
import type { PhotoRecord } from '@/photos/records'
import { VotingDoubleTap } from '@/photos/VotingDoubleTap'
import { Colors } from '@/theme/Colors'
import { ScaledSheet, scale } from '@/theme/scale'
import { PhotoCardStyle } from '@/theme/sheets/PhotoCardStyle'
import { PhotoTagsToggle } from './PhotoTagsToggle'

interface Props {
  photo: PhotoRecord
  /** A double tap votes. */
  showVote: boolean
  showBoost?: boolean
  isFacebook?: boolean
  isHide: boolean
}

class Picture extends PureComponent<Props, { hideImage: boolean }> {
  state = { hideImage: false }

  private hide = (hideImage: boolean) => this.setState({ hideImage })

  render() {
    const { photo, showVote, showBoost, isFacebook, isHide } = this.props
    const { WindowWidth: width, heightImage: height } = getImageSizeWithAspectRatio(photo.width, photo.height)
    const hasTags = photo.tags?.length > 0
    const place = !!photo.reportedMessage && styles.aboveBanner
    // A photo without a size has no room, and what lies over the others would cover the header and the footer.
    if (!height) return <View style={place} />
    return (
      <ImageZoomResponder
        photoWidth={width}
        photoHeight={height}
        pictureToShown={photo.pictureMedium}
        callbackHideImage={this.hide}
        style={[PhotoCardStyle.imgContainerStyle, place]}
      >
        <VotingDoubleTap photo={photo} showVote={showVote}>
          <ImagePH
            source={{ uri: photo.pictureMedium }}
            resizeMode="contain"
            style={{ width, height, opacity: this.state.hideImage ? 0 : 1 }}
          />
          <PhotoBadges photo={photo} size={scale(20)} facebook={isFacebook} showBoost={showBoost} showInfo />
        </VotingDoubleTap>
        {hasTags && <PhotoTagsToggle tags={photo.tags} />}
        {isHide && <CampaignDetailsPhotoIcon iconName="not-visible" iconColor={Colors.white} style={styles.hidden} />}
      </ImageZoomResponder>
    )
  }
}

/** The picture of a photo's card: a double tap gives it a star, two fingers enlarge it. */
export const PhotoPicture = withGlobal((get, { photo }: { photo: PhotoRecord }) => ({
  isHide: !!get(GLOBAL_PHOTOS_LIKES)[photo.id]?.isHide,
}))(Picture)

const styles = ScaledSheet.create({
  aboveBanner: { marginBottom: '50@s' },
  hidden: { right: 16, bottom: 15 },
})
