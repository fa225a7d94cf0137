import { PaddingFromTop } from '@/theme/sizes'
import { Colors } from '../Colors'
import { ScaledSheet, WindowWidth } from '../scale'

export const ProgressUploadContentsStyle = ScaledSheet.create({
  mainContainer: { position: 'absolute', top: 0, right: 0, left: 0 },

  container: {
    width: WindowWidth,
    justifyContent: 'flex-end',
    paddingHorizontal: '15@s',
    paddingVertical: '7@s',
    backgroundColor: Colors.blue,
  },
  failed: { backgroundColor: Colors.gray5 },
  innerContainer: { flexDirection: 'row', alignItems: 'center' },
  imageContainer: { flex: 0.18 },
  image: { width: '40@s', height: '40@s', borderRadius: '5@s' },
  containerPercentage: { flex: 0.57 },
  barPercentageGray: {
    height: '4@s',
    marginTop: '5@s',
    borderRadius: '5@s',
    overflow: 'hidden',
    backgroundColor: Colors.white_o4,
  },
  barPercentageColor: { height: '4@s', borderRadius: '5@s', backgroundColor: Colors.white },
  actionContainer: { flex: 0.25, alignItems: 'flex-end' },
  actionContainerError: { flex: 0.25, flexDirection: 'row', justifyContent: 'space-evenly' },

  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: '60@s',
    paddingTop: PaddingFromTop,
    paddingBottom: '5@s',
    paddingHorizontal: '15@s',
    gap: '10@s',
  },
  whiteText: { color: Colors.white },
  textRemovedPhoto: { flex: 1, textAlign: 'center' },
  textSavedDraft: { flex: 1 },
  linkText: { color: '#219FF4' },
})
