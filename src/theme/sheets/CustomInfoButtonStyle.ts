import { ScaledSheet } from '../scale'

export const CustomInfoButtonStyle = ScaledSheet.create({
  iconView: { alignItems: 'center', justifyContent: 'center' },
  iconInfo: { marginLeft: '10@s' },
})
