import { View } from 'react-native'
import { RadioButtons } from '@/components/RadioButtons'
import { UPC_FACEBOOK, UPC_INSTAGRAM } from '@/core/AppConstants'
import { Strings } from '@/core/Strings'
import { CampaignCreationEditorStyle } from '@/theme/sheets/CampaignCreationEditorStyle'
import { CustomLabel } from '../fields/CustomLabel'
import type { EditorSocialsRadioButtonsProps, SocialNetwork } from '../records'

const networks: { label: string; value: SocialNetwork }[][] = [
  [
    { label: UPC_FACEBOOK, value: 'facebook' },
    { label: UPC_INSTAGRAM, value: 'instagram' },
  ],
]

export const EditorSocialsRadioButtons = ({ checkedRadio, onChange, labelRef }: EditorSocialsRadioButtonsProps) => (
  <View style={CampaignCreationEditorStyle.editorSection}>
    <CustomLabel
      ref={labelRef}
      title={Strings.label_edit_socials_selection}
      hasTooltip
      tooltipText={Strings.label_edit_socials_selection}
    />
    <RadioButtons elementList={networks} checkedRadio={checkedRadio} onRadioButtonChange={onChange} />
  </View>
)
