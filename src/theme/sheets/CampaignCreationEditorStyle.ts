import { ScaledSheet } from '../scale'

/** What the editor's sections share. */
export const CampaignCreationEditorStyle = ScaledSheet.create({
  editorSection: { marginVertical: '15@s', marginHorizontal: '16@s' },
})
