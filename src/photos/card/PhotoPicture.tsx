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
  /** A double tap votes instead of giving a star. */
  showVote: boolean
  showBoost?: boolean
  isFacebook?: boolean
}

/** The picture of a photo card. A double tap gives it a star, two fingers enlarge it. */
export function PhotoPicture({ photo, showVote, showBoost, isFacebook }: Props) {
  const isHidden = useGlobals((get) => get(GLOBAL_PHOTOS_LIKES)[photo.id]?.isHide)
  /** An enlarged copy is shown instead, until the two fingers let go. */
  const [isEnlarged, setEnlarged] = useState(false)
  const { WindowWidth: width, heightImage: height } = getImageSizeWithAspectRatio(photo.width, photo.height)
  const place = !!photo.reportedMessage && styles.aboveBanner
  // Without a size the picture has no height, and the badges and tags on it would cover the header and the footer.
  if (!height) return <View style={place} />
  return (
    <ImageZoomResponder
      photoWidth={width}
      photoHeight={height}
      pictureToShown={photo.pictureMedium}
      callbackHideImage={setEnlarged}
      style={[PhotoCardStyle.imgContainerStyle, place]}
    >
      <VotingDoubleTap photo={photo} showVote={showVote}>
        <ImagePH
          source={{ uri: photo.pictureMedium }}
          resizeMode="contain"
          style={{ width, height, opacity: isEnlarged ? 0 : 1 }}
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
