import { Colors } from '../Colors'
import { ScaledSheet } from '../scale'

export const UserLevelImageStyle = ScaledSheet.create({
  linearGradientStyle: { alignItems: 'center', justifyContent: 'center', borderColor: Colors.silver },
  imageStyle: { borderWidth: '1@s', borderColor: Colors.white },
  iconStyle: { position: 'absolute', top: 0, right: '-2@s', zIndex: 2 },
})
