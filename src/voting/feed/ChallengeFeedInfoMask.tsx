import { useEffect, useState } from 'react'
import { Text, View } from 'react-native'
import { Countdown } from '@/campaigns/masks/Countdown'
import { countdownTo } from '@/campaigns/masks/countdownTo'
import { CustomButton } from '@/components/CustomButton'
import { everySecond } from '@/core/everySecond'
import { Strings } from '@/core/Strings'
import { Router } from '@/navigation/Router'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { Icon } from '@/theme/Icon'
import { ScaledSheet, scale } from '@/theme/scale'
import type { ChallengeCampaign } from './challengeCampaign'

interface Props {
  campaign: ChallengeCampaign
  /** The service accepts no more votes. */
  isVotingEnded: boolean
}

const isInFuture = ({ openAt }: ChallengeCampaign) => !!countdownTo(openAt, true)

function textsOf({ isChallengeVersion2 }: ChallengeCampaign, isCounting: boolean, isVotingEnded: boolean) {
  if (isCounting) {
    return isChallengeVersion2
      ? [Strings.label_start_voting_challenge_v2, Strings.label_start_voting_challenge_v2_subtitle]
      : [Strings.label_start_challenge, Strings.label_start_challenge_subtitle]
  }
  if (isVotingEnded) return [Strings.label_challenge_feed_info_title_3, Strings.label_challenge_feed_info_subtitle_3]
  return isChallengeVersion2
    ? [Strings.label_challenge_feed_info_title_1, Strings.label_challenge_feed_info_subtitle_1]
    : [Strings.label_challenge_feed_info_title_2, Strings.label_challenge_feed_info_subtitle_2]
}

/** Replaces a challenge's photos while nobody can vote. Says when the vote begins, or that it is over. */
export function ChallengeFeedInfoMask({ campaign, isVotingEnded }: Props) {
  const { id, openAt, isChallengeVersion2 } = campaign
  const [isCounting, setCounting] = useState(() => isInFuture(campaign))
  useEffect(
    () => (isCounting ? everySecond(() => setCounting(isInFuture(campaign))) : undefined),
    [isCounting, campaign],
  )

  const [title, text] = textsOf(campaign, isCounting, isVotingEnded)
  const canEnter = !isCounting && !isChallengeVersion2
  const button = isVotingEnded ? Strings.label_go_to_ranking : canEnter && Strings.label_participate_campaign
  return (
    <View style={styles.page}>
      {isVotingEnded && <Icon name="time-left" size={scale(38)} color={Colors.white} style={styles.glyph} />}
      <Text style={[FontStyle.text_medium_17_lh23, styles.text]}>{title}</Text>
      {isCounting && <Countdown to={openAt} isUTC />}
      <Text style={[FontStyle.text_regular_14_lh16, styles.text]}>{text}</Text>
      {button && (
        <CustomButton
          type="primary"
          animated
          text={button}
          buttonStyle={styles.button}
          onPress={() => Router.push('campaignDetails', { id })}
        />
      )}
    </View>
  )
}

const styles = ScaledSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: '10@s', paddingHorizontal: '16@s' },
  glyph: { marginBottom: '20@s' },
  text: { textAlign: 'center', color: Colors.white },
  button: { width: 'auto', marginTop: '15@s', paddingHorizontal: '30@s' },
})
