import { Colors } from '../Colors'
import { ScaledSheet } from '../scale'

const box = { backgroundColor: Colors.gray6 }

export const WorkflowPhotoPlaceholderStyle = ScaledSheet.create({
  mainContainer: { flex: 1, alignItems: 'center', paddingTop: '50@s' },
  imagePlaceholder: { ...box, width: '100@s', height: '120@s', borderRadius: '10@s' },
  textPlaceholder: { ...box, width: '90%', height: '40@s', marginTop: '20@s' },
  bodyPlaceholder: { ...box, flex: 1, width: '100%', marginTop: '40@s' },
})
