import { Colors } from '@/theme/Colors'
import { ScaledSheet } from '@/theme/scale'

const centred = { alignItems: 'center', justifyContent: 'center' } as const
const primary = { ...centred, height: '46@s', width: '200@s', borderRadius: '23@s', paddingHorizontal: '30@s' } as const
const small = { ...centred, height: '40@s', width: '120@s', borderRadius: '20@s', paddingHorizontal: '15@s' } as const
const outline = {
  ...centred,
  height: '34@s',
  borderRadius: '20@s',
  paddingHorizontal: '15@s',
  backgroundColor: Colors.transparent,
  borderWidth: '1@s',
} as const
const disc = { ...centred, borderRadius: '14@s', marginRight: '8@s' } as const

/** Styles for the body, label and icon of the pill button. Screens combine them in the button's style props. */
export const CustomButtonStyle = ScaledSheet.create({
  primaryButton: { ...primary, backgroundColor: Colors.blue },
  primaryButtonOutline: { ...primary, backgroundColor: Colors.white, borderWidth: 1, borderColor: Colors.blue },
  primaryButtonWhite: { ...primary, backgroundColor: Colors.white },
  secondaryButton: { ...primary, backgroundColor: Colors.transparent },
  grayButton: { ...small, backgroundColor: Colors.gray7 },
  redButton: { ...small, backgroundColor: Colors.red },
  outlineWhiteButton: { ...outline, height: '24@s', borderColor: Colors.white },
  outlineWhiteButtonDisabled: { ...outline, height: '24@s', borderColor: Colors.gray6 },
  outlineBlueButton: { ...outline, borderColor: Colors.blue },
  outlineGrayButton: { ...outline, borderColor: Colors.gray11 },
  primaryButtonDisabled: { ...primary, backgroundColor: Colors.gray6 },
  redButtonDisabled: { ...small, backgroundColor: Colors.gray6 },
  primaryButtonText: { color: Colors.white },
  primaryButtonOutlineText: { color: Colors.blue },
  secondaryButtonText: { color: Colors.red },
  grayButtonText: { color: Colors.gray3 },
  redButtonText: { color: Colors.white },
  whiteText: { color: Colors.white },
  darkGrayText: { color: Colors.gray11 },
  BlueText: { color: Colors.blue },
  roundedIconContainer: { ...disc, width: '18@s', height: '18@s', backgroundColor: Colors.gray3 },
  primaryRoundedIconContainer: { ...disc, width: '28@s', height: '28@s', backgroundColor: Colors.blue },
  label: { flexShrink: 1, textAlign: 'center' },
  thumbnail: { marginRight: '8@s' },
  flexRow: { flexDirection: 'row' },
})
