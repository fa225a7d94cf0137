import { clearOfTop } from '@/theme/sizes'
import { Colors } from '../Colors'
import { ScaledSheet, WindowWidth } from '../scale'

const row = { flexDirection: 'row', alignItems: 'center' } as const
const column = { width: '130@s', alignItems: 'center', justifyContent: 'center' } as const

export const CreditConverterStyle = ScaledSheet.create({
  detailsHeader: { flex: 1 },
  detailHeaderGradient: { flex: 1 },
  headerContainer: { flex: 0.2, marginTop: '30@s', alignItems: 'center', justifyContent: 'center' },
  detailsName: { textAlign: 'center', color: Colors.white },
  detailsClose: {
    position: 'absolute',
    top: clearOfTop(40),
    right: '20@s',
    width: '26@s',
    height: '26@s',
    borderRadius: '13@s',
    zIndex: 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.totalBlack_o1,
  },

  mainChangeContainer: { flex: 0.8, alignItems: 'center' },
  changeContainer: { flex: 1, width: WindowWidth * 0.8, justifyContent: 'center' },
  containerAddSubCredits: column,
  containerNumbersValue: { ...row, justifyContent: 'space-between', marginBottom: '15@s' },
  boxCreditChange: { borderRadius: '30@s', paddingHorizontal: '10@s', backgroundColor: Colors.totalBlack_o1 },
  creditBoxValueChangeConv: { ...row, width: '110@s', justifyContent: 'flex-end' },
  editInputTextInput: { flex: 1, textAlign: 'right', color: Colors.white },
  iconColorMain: { width: '28@s', height: '28@s', marginLeft: '5@s' },
  boxQVTChange: { ...row, paddingHorizontal: '25@s', borderRadius: '30@s', backgroundColor: Colors.totalBlack_o1 },
  QVTValueCHangeConv: { color: Colors.white },
  mainContainerTextChange: { ...row, justifyContent: 'space-between' },
  containerTextChange: column,
  creditsText: { textAlign: 'center', color: Colors.white },
  quelvorText: { textAlign: 'center', color: Colors.white },
  mainContainerCurrentValues: { ...row, justifyContent: 'space-between', marginVertical: '15@s' },
  containerCurrentValues: { ...row, width: '130@s', justifyContent: 'center' },
  iconCurrentValue: { marginLeft: '2@s' },

  detailsContent: { flex: 1 },
  detailsBody: { flex: 1, paddingVertical: '30@s', paddingHorizontal: '15@s', backgroundColor: Colors.white },
  descDetailsBody: { color: Colors.gray1 },

  detailsBadgeConatiner: {
    ...row,
    height: '80@s',
    borderTopWidth: 5,
    borderTopColor: Colors.gray7,
    backgroundColor: Colors.white,
  },
  creditConverterChangeContainer: { ...row, flex: 0.5, justifyContent: 'flex-start', paddingLeft: '15@s' },
  containerValueSmall: { ...row, justifyContent: 'center' },
  creditsColorSmall: { width: '18@s', height: '18@s', marginLeft: '3@s' },
  iconArrowSmall: { marginHorizontal: '10@s' },
  iconSmall: { width: '20@s', height: '20@s', marginLeft: '3@s' },
  creditConverterButtonContainer: { flex: 0.5, alignItems: 'flex-end', paddingRight: '15@s' },
  detailsBadgeButtonGradient: {
    paddingVertical: '10@s',
    paddingHorizontal: '20@s',
    borderRadius: '20@s',
    backgroundColor: Colors.gray7,
  },
  detailBadgeTextRedeems: { textAlign: 'center', color: Colors.blue },
})
