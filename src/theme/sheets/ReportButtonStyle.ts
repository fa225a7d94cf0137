import { Colors } from '../Colors'
import { ScaledSheet } from '../scale'

/** The button that opens the actions for a photo. */
export const ReportButtonStyle = ScaledSheet.create({
  buttonStyle: { paddingHorizontal: '10@s', borderRadius: '10@s', overflow: 'hidden', backgroundColor: Colors.white },
})
