import { FilterHeight } from '@/theme/sizes'
import { Colors } from '../Colors'
import { ScaledSheet, scale } from '../scale'

export const ChatStyle = ScaledSheet.create({
  mainContainer: { flex: 1, backgroundColor: Colors.white },
  contentFlatList: { flexGrow: 1, paddingTop: FilterHeight + scale(15), paddingBottom: '30@s' },
  separator: { height: '30@s' },
  headerContainer: {
    position: 'absolute',
    top: 0,
    width: '100%',
    height: FilterHeight,
    zIndex: 9999,
    backgroundColor: Colors.white,
  },
  containerPlaceholderCategory: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: '30@s',
    height: FilterHeight,
    paddingLeft: '15@s',
    overflow: 'hidden',
    borderBottomWidth: '2@s',
    borderBottomColor: Colors.gray7,
  },
  placeholderCategory: { width: '80@s', height: '10@s', borderRadius: '5@s', backgroundColor: Colors.gray6 },
  containerPlaceholderMessage: { gap: '30@s', paddingHorizontal: '15@s' },
  innerPlaceholderMessage: { flexDirection: 'row', alignItems: 'center' },
  placeholderMessageImage: {
    width: '46@s',
    height: '46@s',
    marginRight: '10@s',
    borderRadius: '23@s',
    backgroundColor: Colors.gray6,
  },
  placeholderMessageContent: { flex: 1, height: '60@s', borderRadius: '6@s', backgroundColor: Colors.gray6 },
  spinner: { marginVertical: '25@s' },

  messageRow: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: '15@s', gap: '15@s' },
  messageContent: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: '15@s' },
  messageInfo: { flex: 1, gap: '3@s' },
  messagePicture: { width: '45@s', height: '45@s', borderRadius: '5@s' },
  textMessageTime: { color: Colors.gray3 },
})
