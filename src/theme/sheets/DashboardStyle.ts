import { PHOTOCARD_PH_SEPARATOR } from '@/theme/sizes'
import { Colors } from '../Colors'
import { ScaledSheet } from '../scale'

export const DashboardStyle = ScaledSheet.create({
  separator: { borderBottomWidth: PHOTOCARD_PH_SEPARATOR, borderBottomColor: Colors.gray7 },

  // The card shown while the feed loads
  containerPlaceholderHeader: {
    flexDirection: 'row',
    alignItems: 'center',
    height: '105@vs',
    paddingHorizontal: '16@s',
  },
  containerPlaceholderUserInfo: { flex: 0.5, flexDirection: 'row', alignItems: 'center' },
  containerPlaceholderFollow: { flex: 0.5, alignItems: 'flex-end' },
  placeholderHeader: { marginLeft: '10@s' },
  placeholderAvatar: { width: '50@vs', height: '50@vs', borderRadius: '25@vs', backgroundColor: Colors.gray6 },
  placeholderInfo: { width: '100@s', height: '15@vs', backgroundColor: Colors.gray6 },
  placeholderFollow: { width: '70@s', height: '35@vs', borderRadius: '20@vs', backgroundColor: Colors.gray6 },
  placeholderImage: { width: '100%', height: '250@vs', backgroundColor: Colors.gray6 },
  placeholderDescription: { padding: '16@s' },
  placeholderDescriptionText: { height: '15@vs', marginBottom: '8@vs', backgroundColor: Colors.gray6 },
})
