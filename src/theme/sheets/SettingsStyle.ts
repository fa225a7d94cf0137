import { Colors } from '../Colors'
import { ScaledSheet } from '../scale'

export const SettingsStyle = ScaledSheet.create({
  mainContainer: { flex: 1, backgroundColor: Colors.white },
  titleBody: { textAlign: 'center' },
  descBody: { marginVertical: '20@vs', textAlign: 'center', color: Colors.gray1 },
  containerDeleteUser: { padding: '40@vs' },
})
