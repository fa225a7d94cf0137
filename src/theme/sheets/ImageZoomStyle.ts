import { Colors } from '../Colors'
import { ScaledSheet, WindowHeight, WindowWidth } from '../scale'

export const ImageZoomStyle = ScaledSheet.create({
  mainContainer: {
    position: 'absolute',
    width: WindowWidth,
    height: WindowHeight,
    alignItems: 'center',
    backgroundColor: Colors.transparent,
  },
  image: { flex: 1 },
})
