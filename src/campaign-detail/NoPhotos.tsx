/*
 * Fills the empty list of a challenge with a picture, a message and, while voting is possible, a
 * vote button. The campaign's flags and the selected tab decide whether anything appears at all.
 */
import { Image, Text, View } from 'react-native'
import noPhotos from '@/assets/No_campaign_photo.webp'
import noVideos from '@/assets/No_campaign_video.webp'
import rank from '@/assets/rank.webp'
import type { CampaignRecord } from '@/campaigns/records'
import { CustomButton } from '@/components/CustomButton'
import { Strings } from '@/core/Strings'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet } from '@/theme/scale'

interface Props {
  campaign: CampaignRecord
  isRanking: boolean
  votesAreOver: boolean
  onPressVote: () => void
}

/** Explains why a challenge shows no photos or no ranking yet. */
export function NoPhotos({ campaign, isRanking, votesAreOver, onPressVote }: Props) {
  const { isChallenge, isMatch, isChallengeVersion2, hasStartedRandomRanking, hasStartedRanking, mediaType } = campaign
  const isVoted = !!isMatch || !!isChallengeVersion2
  // In the ranking tab each challenge gets a message. In the photos tab only a match or version 2
  // challenge does, and only once its random ranking has started.
  if (!isChallenge || !(isRanking || (isVoted && hasStartedRandomRanking))) return null
  // The media type is tested first, so a video match gets the video message rather than the match
  // one.
  const [picture, text] =
    mediaType === 'video'
      ? [noVideos, Strings.message_waiting_videos]
      : isVoted
        ? [noPhotos, Strings.message_waiting_match_photos]
        : [rank, Strings.message_waiting_challenge_ranking]
  // A version 2 challenge loses the button when its ranking starts, whereas a match gains it with
  // the random ranking. In both cases votesAreOver removes it.
  const canVote = (isMatch && hasStartedRandomRanking) || (isChallengeVersion2 && !hasStartedRanking)
  return (
    <View style={styles.block}>
      <Image source={picture} style={styles.picture} />
      <Text style={[FontStyle.text_regular_14, styles.text]}>{text}</Text>
      {canVote && !votesAreOver && (
        <CustomButton
          type="primary-outline"
          text={Strings.label_vote}
          textStyle={[FontStyle.text_book_13, styles.vote]}
          onPress={onPressVote}
        />
      )}
    </View>
  )
}

const styles = ScaledSheet.create({
  block: { alignItems: 'center', paddingVertical: '35@s' },
  picture: { width: '105@s', height: '105@s' },
  text: {
    marginVertical: '20@s',
    paddingHorizontal: '30@s',
    lineHeight: '18@s',
    textAlign: 'center',
    color: Colors.gray3,
  },
  vote: { color: Colors.blue, textAlign: 'center' },
})
