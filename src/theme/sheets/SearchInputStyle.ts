import { Colors } from '../Colors'
import { ScaledSheet } from '../scale'

export const SearchInputStyle = ScaledSheet.create({
  textInputStyle: { flex: 0.9, height: '46@s', paddingVertical: 0, zIndex: 10, backgroundColor: Colors.white },
  iconContainerStyle: { flex: 0.1, alignItems: 'center', justifyContent: 'center' },
  iconStyle: { marginHorizontal: '5@s' },
  spinnerStyle: { flex: 0, marginHorizontal: '5@s' },
  separator: { height: '1@s', backgroundColor: Colors.gray6 },
})
