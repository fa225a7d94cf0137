import { Colors } from '@/theme/Colors'

/** White signs and words that can be read on any picture, also on a white one. */
export const overPicture = {
  color: Colors.white,
  textShadowColor: Colors.totalBlack_o7,
  textShadowOffset: { width: 0, height: 0 },
  textShadowRadius: 4,
}
