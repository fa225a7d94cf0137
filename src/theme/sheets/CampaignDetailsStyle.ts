import { PaddingFromTop } from '@/theme/sizes'
import { Colors } from '../Colors'
import { ScaledSheet, scale, WindowWidth } from '../scale'

const button = { height: '36@s', alignItems: 'center', justifyContent: 'center', borderRadius: '18@s' } as const

export const CampaignDetailsStyle = ScaledSheet.create({
  mainContainer: { flex: 1, paddingTop: PaddingFromTop },
  body: { flex: 2, backgroundColor: Colors.white },
  placeholderHeader: { height: '250@vs', backgroundColor: Colors.gray6 },
  placeholderMainContainerInfo: { height: '115@vs', backgroundColor: Colors.gray6 },
  paddingGeneral: { paddingHorizontal: '16@s' },
  marginBlock: { marginVertical: '10@s' },
  flexDirRow: { flexDirection: 'row' },
  whiteText: { color: Colors.white },
  blueText: { color: Colors.blue },

  titleContainer: { flexDirection: 'row', alignItems: 'center', zIndex: 10 },
  challengeTitleStyle: { flex: 1, color: Colors.white },
  subTitleStyle: { color: Colors.gray2 },
  descriptionBox: { marginVertical: '10@s' },
  tags: { flexDirection: 'row', flexWrap: 'wrap' },
  gradientIcon: {
    width: '20@s',
    height: '20@s',
    borderRadius: '10@s',
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
  iconStyle: { width: '20@s', height: '20@s' },
  tokenIcon: { width: '16@s', height: '16@s' },
  containerSocialIcon: { flexDirection: 'row', alignItems: 'center' },
  socialIcon: { marginRight: '5@s', elevation: 4 },

  containerSecondaryTitle: { alignItems: 'center', marginVertical: '15@s' },
  secondaryTitle: { textAlign: 'center' },
  hotTitleStyle: { textAlign: 'center', color: Colors.red2 },
  top10TitleStyle: { textAlign: 'center', color: Colors.orange3 },

  buttonContainerStyle: { flexDirection: 'row', justifyContent: 'space-evenly' },
  customButtonStyle: { ...button, width: '150@s', backgroundColor: Colors.blue },
  customButtonIndicationsStyle: { ...button, width: '320@s', backgroundColor: Colors.blue },
  customButtonIndicationsMatchStyle: { ...button, width: 'auto', paddingHorizontal: '20@s' },
  customButtonLeftStyle: {
    ...button,
    width: 'auto',
    marginRight: '0.6@s',
    borderTopRightRadius: 0,
    borderBottomRightRadius: 0,
  },
  customButtonRightStyle: { ...button, width: 'auto', borderTopLeftRadius: 0, borderBottomLeftRadius: 0 },
  customWhiteButtonStyle: { ...button, width: '150@s', backgroundColor: Colors.white },
  customWhiteButtonLeftStyle: { ...button, width: '110@s', backgroundColor: Colors.white },

  animationImageStyle: { width: WindowWidth, height: scale((455 * WindowWidth) / 800), marginTop: '-50@s' },
  emptyContainer: { alignItems: 'center', paddingVertical: '40@s', paddingHorizontal: '30@s' },
  emptyText: { marginTop: '15@s', textAlign: 'center', color: Colors.gray2 },
  spinner: { marginVertical: '25@s' },
})
