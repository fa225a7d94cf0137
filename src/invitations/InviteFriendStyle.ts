import { Colors } from '@/theme/Colors'
import { ScaledSheet } from '@/theme/scale'
import { FilterHeight } from '@/theme/sizes'

/** The user's own invitations, the people invited and the ranking of inviters. */
export const InviteFriendStyle = ScaledSheet.create({
  page: { flex: 1, backgroundColor: Colors.white },
  filter: { height: FilterHeight },
  centered: { textAlign: 'center' },
  gray: { color: Colors.gray1 },

  bringFriend: { alignItems: 'center', paddingVertical: '25@vs', paddingHorizontal: '16@s' },
  picture: { width: '150@vs', height: '93@vs', marginVertical: '15@vs' },
  userCode: { alignItems: 'center', paddingBottom: '25@vs' },
  userCodePill: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: '200@s',
    height: '50@s',
    marginTop: '12@vs',
    paddingHorizontal: '25@s',
    borderRadius: '25@s',
  },
  userCodeText: { color: Colors.white },
  earn: {
    alignItems: 'center',
    paddingVertical: '18@vs',
    paddingHorizontal: '16@s',
    backgroundColor: Colors.gray6,
  },
  howItWorks: {
    marginTop: '12@vs',
    paddingVertical: '7@s',
    paddingHorizontal: '20@s',
    borderWidth: 1,
    borderRadius: '20@s',
    borderColor: Colors.blue,
    backgroundColor: Colors.blue,
  },
  howItWorksText: { color: Colors.white },
  howItWorksOpen: { backgroundColor: Colors.gray6 },
  howItWorksOpenText: { color: Colors.blue },

  reward: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: '12@s',
    padding: '16@s',
    backgroundColor: Colors.gray8,
  },
  rewardText: { flex: 1 },
  rules: { padding: '16@s', borderBottomWidth: 1, borderBottomColor: Colors.gray6 },

  footer: { paddingVertical: '25@vs', paddingHorizontal: '16@s' },
  updatedAt: { textAlign: 'center', color: Colors.gray3 },
  columns: { flexDirection: 'row', alignItems: 'center', marginTop: '12@vs' },
  column: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: '5@s' },
  amountPlaceholder: { width: '30@vs', height: '20@vs', backgroundColor: Colors.gray6 },
  invited: {
    paddingVertical: '5@s',
    paddingHorizontal: '22@s',
    borderRadius: '20@s',
    backgroundColor: Colors.gray7,
  },
  invitedText: { color: Colors.blue },

  friend: { flexDirection: 'row', alignItems: 'center', paddingVertical: '15@s', paddingHorizontal: '12@s' },
  friendPlace: { width: '30%', flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  friendName: { flex: 1, paddingHorizontal: '12@s' },
  friendCredits: {
    minWidth: '20%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: '3@s',
  },

  friendsHead: { flexDirection: 'row', width: '100%', height: '80@s', backgroundColor: Colors.white },
  placeholders: { overflow: 'hidden', flex: 1 },
  friendPlaceholder: {
    width: '100%',
    height: '60@s',
    marginTop: '15@s',
    marginBottom: '15@s',
    backgroundColor: Colors.gray6,
  },
  nobody: { flex: 1, backgroundColor: Colors.gray7 },
  nobodyText: { textAlign: 'center', color: Colors.gray2 },
})
