import { Colors } from '../Colors'
import { ScaledSheet, WindowWidth } from '../scale'

const mark = {
  position: 'absolute',
  right: 0,
  bottom: 0,
  width: '14@s',
  height: '14@s',
  borderRadius: '7@s',
  borderWidth: 1,
  borderColor: Colors.white,
  alignItems: 'center',
  justifyContent: 'center',
} as const

/** Rows and boxes of the profile editor, and of the account and social sections in the settings. */
export const AccountSectionStyle = ScaledSheet.create({
  container: { width: WindowWidth },
  containerFlexDirectionRow: { flexDirection: 'row', alignItems: 'center' },
  containerBorderBottom: { borderBottomWidth: 1, borderBottomColor: Colors.gray6 },
  containerNoBorderBottom: { borderBottomWidth: 0 },
  // Its rows have 9@s of space above and below.
  containerBox: { paddingTop: '22@s', paddingBottom: '6@s', paddingHorizontal: '16@s', backgroundColor: Colors.white },
  containerNoMarginTop: { paddingTop: '16@s' },
  containerBoxTitleText: { color: Colors.gray2 },
  containerBoxSwitchButton: {
    minHeight: '50@s',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  containerBoxSwitchButtonText: { flexShrink: 1, marginRight: '12@s' },
  containerTextHelp: { color: Colors.gray2 },
  /** On the picture of a linked social account. */
  littleGreenCheck: { ...mark, backgroundColor: Colors.green2 },
  /** On the picture of a social account that is about to be linked. */
  littleOrangeCheck: { ...mark, backgroundColor: Colors.orange4 },
})
