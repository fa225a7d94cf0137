import { isIphoneX } from '@/core/display'
import { Colors } from '@/theme/Colors'
import { ScaledSheet } from '@/theme/scale'

const notch = isIphoneX()

/** The text field's look; screens draw labels and boxes to match with it. */
export const CustomTextInputStyle = ScaledSheet.create({
  inputStyle: {
    flex: 1,
    width: '100%',
    height: '50@s',
    maxHeight: '110@s',
    borderRadius: '25@s',
    borderWidth: '1@s',
    borderColor: Colors.gray6,
    paddingHorizontal: '20@s',
    marginTop: '10@s',
    backgroundColor: Colors.white,
    color: Colors.gray1,
    fontFamily: 'Geomanist-Book',
  },
  inputHelpStyle: { paddingHorizontal: '20@s', color: Colors.gray2, marginTop: '10@s' },
  inputStylePlaceholder: { color: Colors.gray3, marginTop: '10@s', marginBottom: '3@s' },
  rightIconStyle: {
    position: 'absolute',
    right: '20@s',
    top: notch ? '18@s' : '21@s', // the field begins 10@s lower
    width: '40@s',
    height: '30@s',
    zIndex: 1,
    alignItems: 'flex-end',
    justifyContent: 'center',
  },
  rightTimerStyle: { position: 'absolute', right: 0, top: '27@s', width: '50@s', height: '20@s' },
  rightIconStylePlaceHolderHoverInput: { top: notch ? '4@s' : '5.5@s' },
  inputContainerStyle: { width: '100%', marginVertical: '7@s' },
})
