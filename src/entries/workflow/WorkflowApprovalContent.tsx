import { Text } from 'react-native'
import { Strings } from '@/core/Strings'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { StockIcon } from '@/theme/Icon'
import { verticalScale } from '@/theme/scale'
import { WorkflowPhotoStyle as looks } from '@/theme/sheets/WorkflowPhotoStyle'
import { WorkflowStep } from './WorkflowStep'

const text = [FontStyle.text_regular_13_lh18_ls08, looks.textGray]

/** The entry waits for its approval. */
export const WorkflowApprovalContent = ({ isChallengeVersion2 }: { isChallengeVersion2?: boolean }) => (
  <WorkflowStep
    sign={<StockIcon name="hourglass-start" size={verticalScale(25)} color={Colors.blue} />}
    title={Strings.label_photo_in_approval_social_score}
  >
    <Text style={text}>{Strings.message_photo_in_approval_social_score_1}</Text>
    {isChallengeVersion2 ? (
      <Text style={text}>{Strings.message_photo_in_approval_social_score_2}</Text>
    ) : (
      <Text style={text}>
        {Strings.message_photo_in_approval_2}
        <Text style={FontStyle.text_medium_13_lh18_ls08}>{Strings.message_photo_in_approval_3}</Text>
      </Text>
    )}
  </WorkflowStep>
)
