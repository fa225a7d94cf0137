import { PaddingFromBottom } from '@/theme/sizes'
import { Colors } from '../Colors'
import { ScaledSheet, scale, WindowWidth } from '../scale'

export const ModalAuthenticationStyle = ScaledSheet.create({
  mainContainer: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    justifyContent: 'flex-end',
    backgroundColor: Colors.totalBlack_o3,
  },
  container: {
    width: WindowWidth,
    justifyContent: 'flex-start',
    paddingTop: '35@s',
    borderTopLeftRadius: '15@s',
    borderTopRightRadius: '15@s',
    backgroundColor: Colors.white,
  },
  closeButton: {
    position: 'absolute',
    top: '12@s',
    right: '12@s',
    width: '25@s',
    height: '25@s',
    borderRadius: '12.5@s',
    zIndex: 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.gray6,
  },
  title: { paddingHorizontal: '50@s', lineHeight: '23@s', textAlign: 'center' },
  contentContainer: { width: '100%', paddingHorizontal: '16@s' },
  containerLogin: { justifyContent: 'space-evenly' },
  containerSocial: { alignItems: 'center' },
  registerButton: { alignSelf: 'center' },

  // The "or" divider: a line behind the word, whose white background interrupts it
  absoluteBr: {
    alignSelf: 'center',
    width: '90@s',
    top: '10@s',
    zIndex: 0,
    borderBottomWidth: 1,
    borderBottomColor: Colors.gray4,
  },
  text: { alignSelf: 'center', paddingHorizontal: '5@s', backgroundColor: Colors.white },

  viewButtonResetPassword: { width: '100%' },
  buttonResetPassword: {
    width: '100%',
    height: 'auto',
    paddingHorizontal: '19@s',
    justifyContent: 'flex-start',
    alignItems: 'flex-start',
  },
  textButtonResetPassword: { padding: 0, textAlign: 'left', color: Colors.blue },
  errorText: { width: '100%', marginTop: '10@s', paddingHorizontal: '19@s', textAlign: 'left', color: Colors.red },
  textGrey: { textAlign: 'center', color: Colors.gray2 },

  footerContainer: {
    alignItems: 'center',
    width: '100%',
    marginTop: '15@s',
    paddingTop: '20@s',
    paddingBottom: scale(20) + PaddingFromBottom,
    backgroundColor: Colors.gray7,
  },
  footerText: { color: Colors.gray11 },
  footerButton: { width: '130@s', height: '24@s', backgroundColor: Colors.gray7 },
})
