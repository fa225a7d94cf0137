import { Colors } from '../Colors'
import { ScaledSheet, WindowWidth } from '../scale'

const notice = { height: '46@s', borderRadius: '10@s', alignItems: 'center', justifyContent: 'center' } as const

export const PostContentCampaignStyle = ScaledSheet.create({
  container: { flex: 1, backgroundColor: Colors.gray7 },
  containerImage: { paddingVertical: '15@s', backgroundColor: Colors.white },
  innerImageCampaign: { width: WindowWidth, height: '120@s', paddingHorizontal: '15@s' },
  imageCampaign: { flex: 1, borderRadius: '8@s' },
  hashtag: {
    height: '100@s',
    padding: '15@s',
    borderTopWidth: 1,
    borderTopColor: Colors.gray6,
    textAlignVertical: 'top',
    color: Colors.black,
    backgroundColor: Colors.white,
  },
  qualityCampaign: { paddingTop: '15@s', paddingHorizontal: '15@s' },
  qualityRectangle: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: '12@s',
    padding: '12@s',
    borderRadius: '8@s',
    boxShadow: `0 2px 3.2px ${Colors.totalBlack_o6}`,
    backgroundColor: Colors.white,
  },
  sign: { width: '32@s', alignItems: 'center' },
  iconQuality: { width: '32@s', height: '32@s' },
  qualityText: { flex: 1, color: Colors.gray2 },
  strong: { color: Colors.gray11 },
  footer: { alignItems: 'center', paddingVertical: '25@s' },
  customButtonStyle: { width: '150@s' },

  bodyContainer: { marginTop: '20@s', marginHorizontal: '15@s' },
  optionContainer: { flexDirection: 'row', alignItems: 'flex-start' },
  switchContainer: { marginRight: '12@s' },
  optionContainerText: { flex: 1, gap: '5@s' },
  switchTitle: { color: Colors.black },
  switchDescription: { color: Colors.gray2 },
  linkStyle: { color: Colors.blue },
  popup: { position: 'absolute', top: 0, left: 0, right: 0 },
  popupSavedSettings: { ...notice, backgroundColor: Colors.green3 },
  popupUpdateSettings: { ...notice, backgroundColor: Colors.gray1 },
  settingsText: { textAlign: 'center', color: Colors.white },
})
