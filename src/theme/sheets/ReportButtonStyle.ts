import { Colors } from '../Colors'
import { ScaledSheet } from '../scale'

/** The button with the actions on a photo. */
export const ReportButtonStyle = ScaledSheet.create({
  buttonStyle: { paddingHorizontal: '10@s', borderRadius: '10@s', overflow: 'hidden', backgroundColor: Colors.white },
})
