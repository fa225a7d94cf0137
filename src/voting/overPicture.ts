import { Colors } from '@/theme/Colors'

/** The style of white icons and texts that are readable on any picture, also on a white one. */
export const overPicture = {
  color: Colors.white,
  textShadowColor: Colors.totalBlack_o7,
  textShadowOffset: { width: 0, height: 0 },
  textShadowRadius: 4,
}
