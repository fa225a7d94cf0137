import { Colors } from '../Colors'
import { ScaledSheet, WindowWidth } from '../scale'

export const UploadContentCampaignStyle = ScaledSheet.create({
  container: { flex: 1, backgroundColor: Colors.gray7 },
  containerSelectOption: { alignItems: 'center', justifyContent: 'center', gap: '15@s' },
  containerBlockAction: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    width: WindowWidth / 1.8,
    height: '58@s',
    borderWidth: 1,
    borderColor: Colors.blue,
    borderRadius: '30@s',
    backgroundColor: Colors.transparent,
  },
  textButton: { marginLeft: 5 },
})
