import { Colors } from '../Colors'
import { ScaledSheet, WindowWidth } from '../scale'

export const ActionSheetMenuStyle = ScaledSheet.create({
  mainContainer: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    alignItems: 'center',
    backgroundColor: Colors.black_o4,
  },
  container: { flex: 1, width: WindowWidth * 0.9, justifyContent: 'flex-end', marginBottom: '20@vs' },
  mainButton: { width: WindowWidth * 0.9, overflow: 'hidden' },
  containerBlock: { flexDirection: 'row', alignItems: 'center', padding: 15, backgroundColor: Colors.white },
  containerIcon: { flex: 0.15, marginRight: '19.2@s' },
  icon: { width: '40@s', height: '40@s' },
  iconOnly: { marginRight: '5@s' },
  containerInfoBlock: { flex: 1 },
  containerValue: { flexDirection: 'row', alignItems: 'center' },
  availability: { marginRight: '5@s', color: Colors.gray2 },
  containerBar: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  barPercentageGrey: { flex: 0.5, height: 5, borderRadius: 5, overflow: 'hidden', backgroundColor: Colors.gray6 },
  barPercentageColor: { height: 5, backgroundColor: Colors.blue },
  qvtIcon: { width: '15@vs', height: '15@vs', marginLeft: '2@vs' },
})
