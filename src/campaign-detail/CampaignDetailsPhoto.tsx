import { memo } from 'react'
import type { CampaignRecord } from '@/campaigns/records'
import { GLOBAL_PHOTOS_LIKES, useGlobals } from '@/core/GlobalState'
import { CampaignDetailsPhotoIcon } from '@/photos/CampaignDetailsPhotoIcon'
import { PhotoTile } from '@/photos/PhotoTile'
import type { PhotoItemRecord } from '@/photos/records'
import { Colors } from '@/theme/Colors'

interface Props {
  item: PhotoItemRecord
  /** Replaces the photo's own campaign, for a list with photos of one campaign only. */
  campaign?: CampaignRecord
  /** The cell's width. */
  size: number
  /** Videos are square, too: for a grid that mixes them with photos. */
  isSquare?: boolean
  /** The last one in its row. */
  isLastItem?: boolean
  /** Its index in the gallery that a tap opens. */
  index: number
  onPress: (index: number) => void
}

function Photo({ item: { photo, campaign: ownCampaign }, campaign = ownCampaign, index, onPress, ...tile }: Props) {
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

// After a reload the same photos come as new objects: they needn't rerender.
const isSame = (before: Props, { item: { photo }, index, onPress }: Props) =>
  before.item.photo.id === photo.id &&
  before.item.photo.pictureSmall === photo.pictureSmall &&
  before.index === index &&
  before.onPress === onPress

/** A photo in a campaign's or a tag's grid. Pass a stable `onPress`: a new function rerenders the photo. */
export const CampaignDetailsPhoto = memo(Photo, isSame)
