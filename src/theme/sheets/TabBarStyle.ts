import { Colors } from '../Colors'
import { scale } from '../scale'

export const TabBarStyle = {
  backgroundStyle: { height: scale(45), backgroundColor: Colors.white },
}
