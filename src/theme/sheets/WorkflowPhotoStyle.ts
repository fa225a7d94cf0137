import { isIphoneX } from '@/theme/sizes'
import { Colors } from '../Colors'
import { ScaledSheet, WindowHeight } from '../scale'

const disc = { alignItems: 'center', justifyContent: 'center' } as const

export const WorkflowPhotoStyle = ScaledSheet.create({
  mainContainer: { flex: 1, backgroundColor: Colors.white },
  fullSize: { flexGrow: 1 },
  spinner: { flex: 1, marginVertical: '25@s' },

  containerHeader: {
    alignItems: 'center',
    paddingTop: '50@s',
    paddingBottom: '20@s',
    paddingHorizontal: '10@s',
    backgroundColor: Colors.gray8,
  },
  imageStyle: { height: '120@s', borderRadius: 5, overflow: 'hidden' },
  flexRow: { flexDirection: 'row', alignItems: 'flex-start', gap: '8@s', marginTop: '20@s' },
  captionStyle: { flexShrink: 1, paddingTop: '4@s' },
  copyStyle: { ...disc, width: '33@s', height: '25@s', borderRadius: '12.5@s', backgroundColor: Colors.blue },
  labelCopiedStyle: {
    position: 'absolute',
    top: '-35@s',
    right: 0,
    zIndex: 2,
    width: '80@s',
    paddingVertical: '5@s',
    borderRadius: '5@s',
    textAlign: 'center',
    color: Colors.white,
    backgroundColor: Colors.blue,
  },

  containerContent: {
    minHeight: WindowHeight / 2,
    alignItems: 'center',
    paddingTop: '45@s',
    paddingBottom: '20@s',
    paddingHorizontal: '30@s',
  },
  contentImageStyle: { width: '60@s', height: '30@s' },
  titleStyle: { marginVertical: '15@s', textAlign: 'center' },
  reportedTitle: { color: Colors.red },
  restoredTitle: { color: Colors.black },
  centeredContentTextAlign: { textAlign: 'center' },
  textGray: { marginBottom: '15@s', textAlign: 'center', color: Colors.gray2 },

  // Digits of equal width, so that the text doesn't move while it counts.
  timerStyle: { minHeight: '22@s', textAlign: 'center', fontVariant: ['tabular-nums'] },
  waitingStyle: { marginBottom: 0 },

  publishContent: { paddingBottom: isIphoneX() ? '30@s' : '20@s' },
  listContainer: { gap: '6@s', marginTop: '40@s' },
  listItemStyle: { flexDirection: 'row', alignItems: 'center', gap: '7@s' },
  listIndexStyle: {
    ...disc,
    width: '18@s',
    height: '18@s',
    borderWidth: 0.5,
    borderRadius: '9@s',
    borderColor: Colors.gray1,
  },
  listTextStyle: { flexShrink: 1, color: Colors.gray1 },
  // Less padding, so that long labels fit on one line.
  button: { paddingHorizontal: '12@s' },
  containerButtons: { alignItems: 'center', gap: '10@s', marginTop: isIphoneX() ? '15@s' : '45@s' },

  containerFooter: { alignItems: 'center', padding: '20@s', marginBottom: isIphoneX() ? '30@s' : 0 },
})
