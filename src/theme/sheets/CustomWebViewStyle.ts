import { ScaledSheet } from '../scale'

export const CustomWebViewStyle = ScaledSheet.create({
  fullWidth: { flex: 1 },
})
