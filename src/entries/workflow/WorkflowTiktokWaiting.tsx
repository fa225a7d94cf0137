import { Text } from 'react-native'
import { ImagePH } from '@/components/ImagePH'
import { Strings } from '@/core/Strings'
import type { WorkflowCampaignRecord } from '@/entries/records'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet } from '@/theme/scale'
import { WorkflowPhotoStyle as looks } from '@/theme/sheets/WorkflowPhotoStyle'
import { WorkflowStep } from './WorkflowStep'

/** The video is on TikTok. The campaign shows it when there are enough participants. */
export const WorkflowTiktokWaiting = ({ campaign }: { campaign: WorkflowCampaignRecord }) => (
  <WorkflowStep
    sign={<ImagePH source={{ uri: campaign.social?.socialLogo }} resizeMode="contain" style={styles.logo} />}
    title={Strings.label_boom_video_linked}
    titleStyle={[FontStyle.text_book_17, styles.title]}
    style={styles.content}
  >
    {(campaign.isChallengeVersion2
      ? [Strings.label_boom_video_linked_text1_v2, Strings.label_boom_video_linked_text2_v2]
      : [Strings.label_boom_video_linked_text1, Strings.label_boom_video_linked_text2]
    ).map((text) => (
      <Text key={text} style={[FontStyle.text_regular_14_lh16, looks.textGray, styles.text]}>
        {Strings.formatString(text, <Text style={FontStyle.text_medium_14_l16}>{campaign.title}</Text>)}
      </Text>
    ))}
  </WorkflowStep>
)

const styles = ScaledSheet.create({
  content: { paddingHorizontal: '16@s' },
  logo: { width: '60@s', height: '60@s', marginVertical: '20@s' },
  title: { marginVertical: 0 },
  text: { marginTop: '10@s', marginBottom: 0 },
})
