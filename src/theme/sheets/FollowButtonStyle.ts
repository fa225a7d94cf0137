import { Colors } from '../Colors'
import { ScaledSheet } from '../scale'

const centred = { alignItems: 'center', justifyContent: 'center' } as const
const profile = {
  ...centred,
  height: '20@s',
  minWidth: '60@s',
  paddingHorizontal: '10@s',
  borderRadius: '10@s',
} as const
const chat = { ...centred, height: '26@s', minWidth: '70@s', paddingHorizontal: '14@s', borderRadius: '13@s' } as const
const answer = { ...centred, height: '24@s', paddingHorizontal: '10@s', borderRadius: '12@s' } as const

/** Styles of the follow button, and of the buttons that answer a follow request. */
export const FollowButtonStyle = ScaledSheet.create({
  buttonPhotoCard: { ...centred, height: '100%' },
  buttonProfile: { ...profile, alignSelf: 'flex-end', backgroundColor: Colors.blue },
  buttonProfileFollowing: { ...profile, alignSelf: 'flex-end', backgroundColor: Colors.gray7 },
  buttonChat: { ...chat, backgroundColor: Colors.blue },
  buttonChatFollowing: { ...chat, backgroundColor: Colors.white, borderWidth: '1@s', borderColor: Colors.blue },
  blueText: { color: Colors.blue },
  grayText: { color: Colors.gray1 },
  whiteText: { color: Colors.white },

  containerButtons: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
  followAcceptButton: { ...answer, backgroundColor: Colors.blue },
  friendEntryHideButton: { ...answer, marginLeft: '10@s', backgroundColor: Colors.white },
  chatHideButton: { ...answer, alignSelf: 'flex-end' },
})
