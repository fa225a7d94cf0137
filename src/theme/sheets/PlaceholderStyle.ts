import { Colors } from '../Colors'
import { ScaledSheet } from '../scale'

export const PlaceholderStyle = ScaledSheet.create({
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: Colors.gray7 },
  icon: { marginBottom: '15@vs' },
  text: { paddingHorizontal: '30@s', textAlign: 'center', color: Colors.gray2 },
  button: {
    marginTop: '10@vs',
    paddingVertical: '8@vs',
    paddingHorizontal: '15@vs',
    alignItems: 'center',
    borderRadius: '20@vs',
    backgroundColor: Colors.white,
  },
  buttonText: { color: Colors.blue },
})
