import { memo } from 'react'
import type { CampaignRecord } from '@/campaigns/records'
import { GLOBAL_PHOTOS_LIKES, useGlobals } from '@/core/GlobalState'
import { CampaignDetailsPhotoIcon } from '@/photos/CampaignDetailsPhotoIcon'
import { PhotoTile } from '@/photos/PhotoTile'
import type { PhotoItemRecord } from '@/photos/records'
import { Colors } from '@/theme/Colors'

interface Props {
  item: PhotoItemRecord
  /** In place of the photo's own, where the whole list is one campaign's. */
  campaign?: CampaignRecord
  /** The cell's width. */
  size: number
  /** A video's, too: for a grid that mixes them with photos. */
  isSquare?: boolean
  /** Ends its row. */
  isLastItem?: boolean
  /** Its place in the list that a press opens. */
  index: number
  onPress: (index: number) => void
}

function Photo({ item: { photo, campaign: photosOwn }, campaign = photosOwn, index, onPress, ...tile }: Props) {
  /** The viewer has answered the report notice on this photo. */
  const hasResponsed = useGlobals((get) => !!get(GLOBAL_PHOTOS_LIKES)[photo.id]?.hasResponsed)
  return (
    <PhotoTile photo={photo} campaign={campaign} onPress={() => onPress(index)} {...tile}>
      {!!photo.reportedMessage && !hasResponsed && (
        <CampaignDetailsPhotoIcon iconName="warning" iconColor={Colors.white} />
      )}
    </PhotoTile>
  )
}

// A grid that is loaded again gets new records of the same photos.
const isSame = (before: Props, { item: { photo }, index, onPress }: Props) =>
  before.item.photo.id === photo.id &&
  before.item.photo.pictureSmall === photo.pictureSmall &&
  before.index === index &&
  before.onPress === onPress

/** A photo in a campaign's or a tag's grid. `onPress` stays the same one as long as it does the same. */
export const CampaignDetailsPhoto = memo(Photo, isSame)
