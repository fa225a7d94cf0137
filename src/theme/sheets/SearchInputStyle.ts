import { Colors } from '../Colors'
import { ScaledSheet } from '../scale'

export const SearchInputStyle = ScaledSheet.create({
  textInputStyle: { flex: 0.9, height: '46@s', paddingVertical: 0, zIndex: 10 },
  iconContainerStyle: { flex: 0.1, alignItems: 'center', justifyContent: 'center' },
  iconStyle: { color: Colors.gray3 },
  spinnerStyle: { flex: 0 },
  separator: { height: '1@s', backgroundColor: Colors.gray6 },
})
