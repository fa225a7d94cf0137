import { Image, Text } from 'react-native'
import collecting from '@/assets/raccolta_foto.webp'
import { Strings } from '@/core/Strings'
import type { WorkflowCampaignRecord } from '@/entries/records'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet } from '@/theme/scale'
import { WorkflowPhotoStyle as looks } from '@/theme/sheets/WorkflowPhotoStyle'
import { WorkflowStep } from './WorkflowStep'

function textsOf({ isChallengeSocialScore, isChallengeVersion2 }: WorkflowCampaignRecord) {
  if (isChallengeSocialScore)
    return [
      Strings.message_photo_pending_challenge_social_score_1,
      Strings.message_photo_pending_challenge_social_score_2,
    ]
  if (isChallengeVersion2)
    return [Strings.message_photo_pending_challenge2_1, Strings.message_photo_pending_challenge2_2]
  return [Strings.message_photo_pending_challenge_1, Strings.message_photo_pending_challenge_2]
}

/** The entry takes part. The voting starts when there are enough entries. */
export const WorkflowPendingChallengeContent = ({ campaign }: { campaign: WorkflowCampaignRecord }) => (
  <WorkflowStep
    sign={<Image source={collecting} resizeMode="contain" style={styles.picture} />}
    title={Strings.label_photo_pending_challenge}
  >
    {textsOf(campaign).map((text) => (
      <Text key={text} style={[FontStyle.text_regular_13_lh18_ls08, looks.textGray]}>
        {Strings.formatString(text, <Text style={FontStyle.text_medium_13_lh18_ls08}>{campaign.title}</Text>)}
      </Text>
    ))}
  </WorkflowStep>
)

const styles = ScaledSheet.create({ picture: { width: '100@s', height: '75@s' } })
