import { Colors } from '../Colors'
import { ScaledSheet } from '../scale'

export const MenuStyle = ScaledSheet.create({
  container: { flex: 1, backgroundColor: Colors.white },
  containerScrollView: { paddingHorizontal: '16@s' },
  containerBoxBorderBottom: { paddingBottom: '15@s' },
  containerBoxSwitchButton: { flexDirection: 'row', alignItems: 'center', paddingVertical: '16@s' },
  containerBoxIconRounded: {
    width: '32@s',
    height: '32@s',
    borderRadius: '16@s',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.transparent,
  },
  containerBoxButtonText: { flex: 1, marginLeft: '14@s', paddingRight: '35@s' },
  containerBoxSwitchButtonText: { paddingRight: '35@s' },
  containerBorderTop: { borderTopWidth: 1, borderTopColor: Colors.gray6 },
})
