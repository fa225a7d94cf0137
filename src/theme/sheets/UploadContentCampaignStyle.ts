import { Colors } from '../Colors'
import { ScaledSheet, WindowWidth } from '../scale'

export const UploadContentCampaignStyle = ScaledSheet.create({
  container: { flex: 1, backgroundColor: Colors.gray7 },
  containerSelectOption: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  singleBlockAction: { marginVertical: '10@s' },
  containerBlockAction: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    width: WindowWidth / 1.8,
    paddingVertical: '10@s',
    borderWidth: 1,
    borderColor: Colors.blue,
    borderRadius: '30@s',
    backgroundColor: Colors.transparent,
  },
  buttonContainer: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  textButton: { marginLeft: '8@s', color: Colors.blue },
})
