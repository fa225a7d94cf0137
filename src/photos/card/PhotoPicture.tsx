import { useState } from 'react'
import { View } from 'react-native'
import { ImagePH } from '@/components/ImagePH'
import { GLOBAL_PHOTOS_LIKES, useGlobals } from '@/core/GlobalState'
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
}

/** The picture of a photo's card: a double tap gives it a star, two fingers enlarge it. */
export function PhotoPicture({ photo, showVote, showBoost, isFacebook }: Props) {
  const isHidden = useGlobals((get) => get(GLOBAL_PHOTOS_LIKES)[photo.id]?.isHide)
  /** Two fingers have taken it. */
  const [isAway, setAway] = useState(false)
  const { WindowWidth: width, heightImage: height } = getImageSizeWithAspectRatio(photo.width, photo.height)
  const place = !!photo.reportedMessage && styles.aboveBanner
  // A photo without a size has no room, and what lies over the others would cover the header and the footer.
  if (!height) return <View style={place} />
  return (
    <ImageZoomResponder
      photoWidth={width}
      photoHeight={height}
      pictureToShown={photo.pictureMedium}
      callbackHideImage={setAway}
      style={[PhotoCardStyle.imgContainerStyle, place]}
    >
      <VotingDoubleTap photo={photo} showVote={showVote}>
        <ImagePH
          source={{ uri: photo.pictureMedium }}
          resizeMode="contain"
          style={{ width, height, opacity: isAway ? 0 : 1 }}
        />
        <PhotoBadges photo={photo} size={scale(20)} facebook={isFacebook} showBoost={showBoost} showInfo />
      </VotingDoubleTap>
      {photo.tags?.length > 0 && <PhotoTagsToggle tags={photo.tags} />}
      {isHidden && <CampaignDetailsPhotoIcon iconName="not-visible" iconColor={Colors.white} style={styles.hidden} />}
    </ImageZoomResponder>
  )
}

const styles = ScaledSheet.create({
  aboveBanner: { marginBottom: '50@s' },
  hidden: { right: 16, bottom: 15 },
})
