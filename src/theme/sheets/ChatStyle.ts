import { FilterHeight } from '@/core/AppConstants'
import { Colors } from '../Colors'
import { ScaledSheet } from '../scale'

export const ChatStyle = ScaledSheet.create({
  fullWidth: { width: '100%' },
  mainContainer: { flex: 1, backgroundColor: Colors.white },
  contentFlatList: { paddingTop: FilterHeight },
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
    justifyContent: 'space-around',
    alignItems: 'center',
    height: FilterHeight,
    borderBottomWidth: '2@s',
    borderBottomColor: Colors.gray7,
  },
  placeholderCategory: { width: '80@s', height: '10@s', borderRadius: '5@s', backgroundColor: Colors.gray6 },
  containerPlaceholderMessage: { paddingHorizontal: '16@s' },
  innerPlaceholderMessage: { flexDirection: 'row', alignItems: 'center', marginTop: '20@s' },
  placeholderMessageImage: {
    width: '46@s',
    height: '46@s',
    marginRight: '10@s',
    borderRadius: '23@s',
    backgroundColor: Colors.gray6,
  },
  placeholderMessageContent: { flex: 1, height: '60@s', borderRadius: '6@s', backgroundColor: Colors.gray6 },
  spinner: { marginVertical: '25@s' },
})
