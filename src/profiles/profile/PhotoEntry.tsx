import { memo } from 'react'
import { Text, View } from 'react-native'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import {
  STATUSES_IN_MODERATION,
  STATUSES_PUBLISHED,
  STATUSES_TO_PUBLISH,
  STATUSES_VERIFICATION,
} from '@/core/AppConstants'
import { GLOBAL_PHOTOS_LIKES, GLOBAL_USER_ID, useGlobals } from '@/core/GlobalState'
import { Strings } from '@/core/Strings'
import { openPopupWorkflow } from '@/navigation/openers'
import { Router } from '@/navigation/Router'
import { CampaignDetailsPhotoIcon } from '@/photos/CampaignDetailsPhotoIcon'
import { PhotoTile } from '@/photos/PhotoTile'
import type { PhotoItemRecord } from '@/photos/records'
import { useAppState } from '@/store/useAppState'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { Spinner } from '@/theme/Spinner'
import { UserProfileStyle as styles } from '@/theme/sheets/UserProfileStyle'
import { PhotoEntrySize } from '@/theme/sizes'

interface Props {
  item: PhotoItemRecord
  /** Its place in the list. */
  index: number
  onPress: (index: number) => void
}

interface Status {
  text?: string
  button?: string
  /** The button leads to the campaign, not to the entry's workflow. */
  leadsToCampaign?: true
}

const isPublished = ({ photo }: PhotoItemRecord) => STATUSES_PUBLISHED.includes(photo.approvalStatus)

/** During the voting nobody may know whose photo it is. */
const isInVote = ({ campaign }: PhotoItemRecord) =>
  !!campaign.hasStartedRandomRanking && !(campaign.isChallengeVersion2 && campaign.hasStartedRanking)

/** The status that an entry's author sees over the picture; null when there is none. */
function statusOf(item: PhotoItemRecord): Status | null {
  const { approvalStatus, foundByScan, hasReported } = item.photo
  const { isChallenge, isChallengeVersion2, hasStartedRanking, mediaType } = item.campaign
  if (STATUSES_IN_MODERATION.includes(approvalStatus)) {
    if (!isChallenge) return { text: Strings.label_in_approval_simple }
    return { text: mediaType === 'video' ? Strings.label_video_loaded : Strings.label_photo_loaded }
  }
  if (STATUSES_TO_PUBLISH.includes(approvalStatus))
    return { text: Strings.label_photo_approved, button: Strings.label_publish }
  if (STATUSES_VERIFICATION.includes(approvalStatus))
    return { text: foundByScan === false ? Strings.label_not_found : Strings.label_pending }
  if (hasReported) return { text: Strings.label_photo_suspended, button: Strings.label_information }
  if (isInVote(item))
    return { text: Strings.label_challenge_step_tree, button: Strings.label_go_to_challenge, leadsToCampaign: true }
  return isPublished(item) && !(isChallengeVersion2 && !hasStartedRanking) ? null : {}
}

function StatusCover({ item, status }: { item: PhotoItemRecord; status: Status }) {
  const { text, button = Strings.label_detail, leadsToCampaign } = status
  const { id, campaignId } = item.photo
  const open = () => {
    if (leadsToCampaign) Router.push('campaignDetails', { id: campaignId })
    else openPopupWorkflow({ photo: { id }, campaign: { id: campaignId } })
  }
  return (
    <View style={[styles.photoEntryStatusContainer, { pointerEvents: 'box-none' }]}>
      {!!text && <Text style={[FontStyle.text_medium_11, styles.textWhite, styles.textAlignCenter]}>{text}</Text>}
      <TouchableOpacityDebounced hitSlop={10} style={styles.photoEntryContainerButton} onPress={open}>
        <Text style={[FontStyle.text_medium_11, styles.textWhite]}>{button}</Text>
      </TouchableOpacityDebounced>
    </View>
  )
}

/** An entry in its author's profile. Only the author also sees its status. */
export const PhotoEntry = memo(({ item, index, onPress }: Props) => {
  const { photo } = item
  const isHiddenFromOthers = useGlobals((get) => (get(GLOBAL_PHOTOS_LIKES)[photo.id] ?? photo).isHide)
  const isSharingOne = useAppState(({ profile }) => profile.sharing)
  const isOwn = useGlobals((get) => get(GLOBAL_USER_ID)) === photo.userId
  const status = isOwn ? statusOf(item) : null
  return (
    <View>
      <PhotoTile
        {...item}
        size={PhotoEntrySize}
        isLastItem={index % 3 === 2}
        showBoost
        disabled={!isPublished(item) || isInVote(item)}
        onPress={() => onPress(index)}
      >
        {isOwn && isHiddenFromOthers && <CampaignDetailsPhotoIcon iconName="not-visible" iconColor={Colors.white} />}
      </PhotoTile>
      {/* Not inside the tile: a browser ignores presses on anything inside a disabled button. */}
      {isSharingOne ? (
        <View style={styles.photoEntryLoadingContainer}>
          <Spinner size="small" />
        </View>
      ) : (
        status && <StatusCover item={item} status={status} />
      )}
    </View>
  )
})
