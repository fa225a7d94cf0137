import { ImagePH } from '@/components/ImagePH'
import { getImageSizeWithAspectRatio } from '@/core/imageSizes'
import type { GalleryPageProps } from './VotingGallery'
import { VotingPage } from './VotingPage'

/** A photo to vote for, or to give a star. */
export function PaginatedPhotoItem(props: GalleryPageProps) {
  const { item, campaign, noHeader } = props
  const { WindowWidth: width, heightImage: height } = getImageSizeWithAspectRatio(item.photo.width, item.photo.height)
  return (
    <VotingPage {...props} showVote={noHeader || (!!campaign.isChallengeVersion2 && !campaign.hasStartedRanking)}>
      <ImagePH source={{ uri: item.photo.pictureMedium }} resizeMode="contain" style={{ width, height }} />
    </VotingPage>
  )
}
