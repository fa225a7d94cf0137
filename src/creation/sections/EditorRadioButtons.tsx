import { View } from 'react-native'
import type { ChallengeType } from '@/campaigns/records'
import { RadioButtons } from '@/components/RadioButtons'
import { Strings } from '@/core/Strings'
import { CampaignCreationEditorStyle } from '@/theme/sheets/CampaignCreationEditorStyle'
import { CustomLabel } from '../fields/CustomLabel'
import type { EditorRadioButtonsProps } from '../records'

const types: { label: string; value: ChallengeType }[][] = [
  [
    { label: Strings.label_edit_challenge, value: 'CHALLENGE' },
    { label: Strings.label_edit_challenge_match, value: 'CHALLENGE_MATCH' },
    { label: Strings.label_edit_challenge_tiktok, value: 'CHALLENGE_TIKTOK' },
    { label: Strings.label_edit_challenge_social_score, value: 'CHALLENGE_SOCIAL_SCORE' },
  ],
  [
    { label: Strings.label_edit_challenge_2, value: 'CHALLENGE_2' },
    { label: Strings.label_edit_challenge_match_2, value: 'CHALLENGE_MATCH_2' },
    { label: Strings.label_edit_challenge_tiktok_2, value: 'CHALLENGE_TIKTOK_2' },
  ],
]

export const EditorRadioButtons = ({ checkedRadio, onRadioButtonChange, labelRef }: EditorRadioButtonsProps) => (
  <View style={CampaignCreationEditorStyle.editorSection}>
    <CustomLabel
      ref={labelRef}
      title={Strings.label_edit_challenge_type}
      hasTooltip
      tooltipText={Strings.message_tooltip_challenge_type}
    />
    <RadioButtons elementList={types} checkedRadio={checkedRadio} onRadioButtonChange={onRadioButtonChange} />
  </View>
)
