import { ScaledSheet } from '../scale'

/** Shared by the editor's sections. */
export const CampaignCreationEditorStyle = ScaledSheet.create({
  editorSection: { marginVertical: '15@s', marginHorizontal: '16@s' },
})
