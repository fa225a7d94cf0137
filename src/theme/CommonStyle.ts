import { PaddingFromTop } from '@/theme/sizes'
import { Colors } from './Colors'
import { ScaledSheet } from './scale'

const shadow = { shadowColor: Colors.totalBlack, shadowRadius: 2, elevation: 2 }

export const CommonStyle = ScaledSheet.create({
  boxShadow: { ...shadow, shadowOpacity: 0.2, shadowOffset: { width: 0, height: '5@s' } },
  lightBoxShadow: { ...shadow, shadowOpacity: 0.03, shadowOffset: { width: 0, height: '5@s' } },
  lightBoxShadow2: { ...shadow, shadowOpacity: 0.09, shadowOffset: { width: 0, height: '2@s' } },
  floatingCloseButton: {
    position: 'absolute',
    top: '40@s',
    right: '16@s',
    width: '25@s',
    height: '25@s',
    borderRadius: '20@s',
    zIndex: 20,
    backgroundColor: '#000',
    alignItems: 'center',
    justifyContent: 'center',
  },
  topRightCorner: { position: 'absolute', top: '10@s', right: '10@s', zIndex: 10 },
  header: {
    paddingTop: PaddingFromTop,
    paddingBottom: '2@s',
    flexDirection: 'row',
    backgroundColor: Colors.white,
  },
  headerLeftAction: { flex: 0.25, flexDirection: 'column', justifyContent: 'center', alignItems: 'flex-start' },
  headerContainerTitle: { flex: 0.5, justifyContent: 'center' },
  headerRightAction: { flex: 0.25, flexDirection: 'column', justifyContent: 'center', alignItems: 'flex-end' },
  redCircle: {
    width: '8@s',
    height: '8@s',
    borderRadius: '4@s',
    marginRight: '3@s',
    marginTop: 'auto',
    marginBottom: '3@s',
    backgroundColor: Colors.red,
  },
  flexDirectionRow: { flexDirection: 'row' },
  flexTotal: { flex: 1 },
  backgroundColorWhite: { backgroundColor: Colors.white },
  textCentered: { textAlign: 'center' },
  alignItemsCentered: { alignItems: 'center' },
  justifyContentCentered: { justifyContent: 'center' },
  contentCentered: { alignItems: 'center', justifyContent: 'center' },
  justifyContentSpaceBetween: { justifyContent: 'space-between' },
  verticalAlignCenter: { marginTop: 'auto', marginBottom: 'auto' },
  textBlue: { color: Colors.blue },
  textWhite: { color: Colors.white },
  textGray2: { color: Colors.gray2 },
  textGray3: { color: Colors.gray3 },
  textGray6: { color: Colors.gray6 },
  textBlack: { color: Colors.black },
  textDarkPurpley2: { color: Colors.darkPurpley2 },
})
