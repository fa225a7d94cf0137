import { Colors } from '../Colors'
import { ScaledSheet } from '../scale'

export const RadioButtonStyle = ScaledSheet.create({
  containerRule: { flexDirection: 'row', alignItems: 'center', marginTop: '30@s' },
  containerCheckboxRound: {
    width: '26@s',
    height: '26@s',
    marginRight: '17@s',
    borderRadius: '13@s',
    borderWidth: 1,
    borderColor: Colors.gray3,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.white,
  },
  checkboxRound: { width: '26@s', height: '26@s', borderRadius: '13@s', backgroundColor: Colors.blue },
  textRule: { flex: 1, flexWrap: 'wrap' },
  titleRule: { color: Colors.gray1 },
})
