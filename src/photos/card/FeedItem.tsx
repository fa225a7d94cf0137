import { View } from 'react-native'
import type { CampaignRecord } from '@/campaigns/records'
import { GLOBAL_PHOTOS_LIKES, useGlobals } from '@/core/GlobalState'
import { canRenderFeedItem } from '@/photos/cardHeights'
import type { PhotoAuthorRecord, PhotoRecord } from '@/photos/records'
import { PhotoCardStyle } from '@/theme/sheets/PhotoCardStyle'
import { PhotoDeletedView } from './PhotoDeletedView'
import { PhotoFooter } from './PhotoFooter'
import { PhotoHeader } from './PhotoHeader'
import { PhotoPicture } from './PhotoPicture'
import { PhotoReportedMask } from './PhotoReportedMask'

interface Props {
  photo: PhotoRecord
  /** The photo's campaign, or the campaign of the whole list. */
  campaign: CampaignRecord
  /** Absent while the campaign's ranking is anonymous. */
  user?: PhotoAuthorRecord
  /** Inside a campaign's own gallery, where photos without an author are shown too. */
  isDetailCampaign?: boolean
  /** The only photo in its list. */
  isSinglePhoto?: boolean
  /** Also shows the social bonus, if the photo has it. */
  showBoost?: boolean
  /** Called when the caption is folded or unfolded, so that the list can compute its heights again. */
  onResize?: () => void
}

/** The photo card of all vertical lists: author, campaign, picture and buttons. */
export function FeedItem({ photo, campaign, user, isDetailCampaign, isSinglePhoto, showBoost, onResize }: Props) {
  const isDeleted = useGlobals((get) => get(GLOBAL_PHOTOS_LIKES)[photo.id]?.isDelete)
  const isAnonymous = !!campaign.hasStartedRandomRanking
  if (!canRenderFeedItem(photo, isAnonymous, isDetailCampaign, isSinglePhoto)) return null
  if (isDeleted) return <PhotoDeletedView photo={photo} isAnonymous={isAnonymous} />
  const showVote = !!campaign.isChallenge && isAnonymous
  return (
    <View style={PhotoCardStyle.containerStyle}>
      <PhotoHeader
        photo={photo}
        campaign={campaign}
        user={user}
        isAnonymous={isAnonymous}
        isDetailCampaign={isDetailCampaign}
        onResize={onResize}
      />
      <PhotoPicture photo={photo} showVote={showVote} showBoost={showBoost} isFacebook={campaign.isFacebook} />
      <PhotoFooter
        photo={photo}
        campaign={campaign}
        isAnonymous={isAnonymous}
        isSinglePhoto={isSinglePhoto}
        showVote={showVote}
      />
      {!!photo.reportedMessage && <PhotoReportedMask photo={photo} isAnonymous={isAnonymous} />}
    </View>
  )
}
