import type { ImageStyle, StyleProp, ViewStyle } from 'react-native'
import { ImagePH } from './ImagePH'

interface Props {
  uri?: string | null
  /** The diameter. */
  size: number
  style?: StyleProp<ImageStyle | ViewStyle>
  resizeMode?: string
}

export const ImageRounded = ({ uri, size, style, resizeMode }: Props) => (
  <ImagePH
    source={{ uri }}
    resizeMode={resizeMode}
    style={[style, { width: size, height: size, borderRadius: size / 2 }]}
  />
)
