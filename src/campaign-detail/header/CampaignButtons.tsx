import { type LayoutChangeEvent, View } from 'react-native'
import type { CampaignRecord, LastPhotoInfo } from '@/campaigns/records'
import { CustomButton } from '@/components/CustomButton'
import {
  STATUS_REJECTED,
  STATUSES_IN_MODERATION,
  STATUSES_PUBLISHED,
  STATUSES_TO_PUBLISH,
  STATUSES_VERIFICATION,
} from '@/core/AppConstants'
import { isLoggedIn } from '@/core/GlobalState'
import { Strings } from '@/core/Strings'
import { openCampaignApproved, openPopupWorkflow } from '@/navigation/openers'
import { consumeFirstVisit, hasStories, shouldShowStories } from '@/session/storedLists'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet, scale } from '@/theme/scale'
import { ParticipateButton } from '../ParticipateButton'
import { openRules, openStories } from '../participate'

interface Props {
  campaign: CampaignRecord
  /** Participation has ended since the campaign was loaded. */
  isOver: boolean
  onPressVote: () => void
  onLayout: (event: LayoutChangeEvent) => void
}

const UNDER_WAY = [...STATUSES_IN_MODERATION, ...STATUSES_TO_PUBLISH, ...STATUSES_VERIFICATION]

/** Whether the user has an entry that wasn't rejected. */
export function hasValidPhoto({ lastPhotoInfo: photo }: CampaignRecord) {
  if (!photo) return false
  return UNDER_WAY.includes(photo.approved) || (!STATUS_REJECTED.includes(photo.approved) && !!photo.thumbnail)
}

/** Shows how far the user's last entry is: in moderation, approved and so on. */
export function openWorkflow({ id, lastPhotoInfo }: CampaignRecord) {
  if (lastPhotoInfo) openPopupWorkflow({ photo: { id: lastPhotoInfo.photo_id }, campaign: { id } })
}

function openLastPhoto(campaign: CampaignRecord) {
  const { lastPhotoInfo } = campaign
  if (lastPhotoInfo && STATUSES_PUBLISHED.includes(lastPhotoInfo.approved)) openCampaignApproved(lastPhotoInfo.photo_id)
  else openWorkflow(campaign)
}

function lastPhotoText({ isMatch, isChallengeVersion2, mediaType }: CampaignRecord, photo: LastPhotoInfo) {
  if (photo.delete) return Strings.label_photo_delete
  if (STATUSES_TO_PUBLISH.includes(photo.approved)) return Strings.label_publish_photo
  if (isMatch && !isChallengeVersion2) return Strings.label_detail
  return mediaType === 'video' ? Strings.label_detail_video : Strings.label_detail_photo
}

function showOnFirstVisit(campaign: CampaignRecord) {
  if (!consumeFirstVisit(campaign)) return false
  if (hasStories(campaign)) openStories(campaign)
  else if (campaign.rules?.length) openRules(campaign)
  else return false
  return true
}

function goToRules(campaign: CampaignRecord) {
  if (shouldShowStories(campaign)) openStories(campaign)
  else openRules(campaign)
}

/** "Suggestions", "Participate", the user's last entry and, in a match, "Vote". */
export function CampaignButtons({ campaign, isOver, onPressVote, onLayout }: Props) {
  const { lastPhotoInfo: photo, hasStartedRandomRanking, hasStartedRanking } = campaign
  const canParticipate = (!!campaign.participation?.canParticipate && !isOver) || !isLoggedIn()
  const showsPhoto = !!photo && hasValidPhoto(campaign) && !!campaign.graphicControls?.showDetailsPhotoButton
  // Until its ranking starts, a match has a "Vote" button next to each of the other buttons.
  const isSplit = !!campaign.isMatch && !campaign.isChallengeVersion2 && !hasStartedRanking
  const isAlone = !canParticipate && !showsPhoto

  const vote = isSplit && (
    <CustomButton
      text={Strings.label_vote}
      disabled={!hasStartedRandomRanking}
      disabledStyle={styles.right}
      textStyle={white}
      buttonStyle={styles.right}
      onPress={onPressVote}
    />
  )
  return (
    <View style={styles.row} onLayout={onLayout}>
      {!!campaign.rules?.length && (
        <CustomButton
          type="primary-outline"
          text={Strings.label_indications}
          textStyle={blue}
          buttonStyle={isAlone ? styles.wide : isSplit ? styles.narrow : styles.width}
          onPress={() => goToRules(campaign)}
        />
      )}
      {canParticipate && (
        <View style={styles.group}>
          <ParticipateButton
            campaign={campaign}
            showFirst={showOnFirstVisit}
            textStyle={white}
            buttonStyle={isSplit ? styles.left : styles.width}
          />
          {vote}
        </View>
      )}
      {showsPhoto && (
        <View style={styles.group}>
          <CustomButton
            type="primary-outline"
            text={lastPhotoText(campaign, photo)}
            textStyle={blue}
            buttonStyle={isSplit ? styles.splitPhoto : styles.photo}
            thumbnail={photo.delete ? undefined : photo.thumbnail}
            thumbnailSize={scale(35)}
            disabled={photo.delete}
            disabledStyle={styles.deleted}
            disabledTextStyle={gray}
            onPress={() => openLastPhoto(campaign)}
          />
          {vote}
        </View>
      )}
    </View>
  )
}

const narrow = { width: 'auto', paddingHorizontal: '20@s' } as const
const squareRight = { borderTopRightRadius: 0, borderBottomRightRadius: 0, marginRight: 1 } as const

const styles = ScaledSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-evenly',
    rowGap: '10@s',
    marginBottom: '30@s',
  },
  group: { flexDirection: 'row' },
  wide: { width: '320@s' },
  width: { width: '150@s' },
  narrow,
  left: { ...narrow, ...squareRight },
  right: { ...narrow, borderTopLeftRadius: 0, borderBottomLeftRadius: 0 },
  photo: { width: '150@s', paddingHorizontal: '5@s', justifyContent: 'flex-start' },
  splitPhoto: { width: '110@s', paddingHorizontal: '5@s', justifyContent: 'flex-start', ...squareRight },
  deleted: {
    width: 'auto',
    paddingHorizontal: '15@s',
    borderColor: Colors.gray8,
    backgroundColor: Colors.gray8,
  },
  white: { color: Colors.white },
  blue: { color: Colors.blue, textAlign: 'center' },
  gray: { color: Colors.gray11 },
})
const white = [FontStyle.text_book_13, styles.white]
const blue = [FontStyle.text_book_13, styles.blue]
const gray = [FontStyle.text_book_13, styles.gray]
