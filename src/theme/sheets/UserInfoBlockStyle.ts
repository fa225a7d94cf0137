import { Colors } from '../Colors'
import { ScaledSheet } from '../scale'

const line = { flexDirection: 'row', alignItems: 'center' } as const

/** The rows of user lists, and the author's line of a photo. */
export const UserInfoBlockStyle = ScaledSheet.create({
  likesRow: { ...line, minHeight: '51@s', paddingHorizontal: '16@s', paddingVertical: '8@s' },
  ownerRow: { ...line, minHeight: '55@s', paddingHorizontal: '16@s', backgroundColor: Colors.gray7 },
  entryRow: { ...line, height: '60@s', paddingHorizontal: '16@s', backgroundColor: Colors.white },
  pendingRow: { backgroundColor: Colors.gray7 },
  ownEntryRow: { backgroundColor: Colors.quelvorStart },

  nameSide: { flex: 0.56, marginLeft: '10@s' },
  wholeSide: { flex: 1, marginLeft: '10@s' },
  end: { marginLeft: '10@s' },
  followSide: { flex: 0.44, alignItems: 'flex-end' },
  followPill: { height: '20@s', paddingHorizontal: '10@s', borderRadius: '20@s', backgroundColor: Colors.gray7 },
  ownerPill: { height: '24@s', paddingHorizontal: '14@s', backgroundColor: Colors.white },

  line: { ...line, columnGap: '4@s' },
  name: { flexShrink: 1 },
  fullName: { color: Colors.gray3 },
  mark: { marginHorizontal: '3@s' },
  creator: { marginLeft: '5@s' },
  position: { minWidth: '28@s', marginRight: '8@s', textAlign: 'center' },
  whiteText: { color: Colors.white },

  // The author's line of a photo, a post or a comment
  userContainerStyle: line,
  aboveTitle: { marginBottom: '10@s' },
  userInfoStyle: { flex: 1, marginLeft: '10@s' },
  userTitleStyle: { maxWidth: '140@s', flexShrink: 1 },
  userTextStyle: { color: Colors.gray2 },
  reportButtonStyle: { marginRight: '-10@s' },
})
