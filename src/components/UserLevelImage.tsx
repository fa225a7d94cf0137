import { View } from 'react-native'
import { getLevelInfo } from '@/core/levels'
import { RemoteImage } from '@/platform/RemoteImage'
import { scale } from '@/theme/scale'
import { UserLevelImageStyle } from '@/theme/sheets/UserLevelImageStyle'
import { ImageRounded } from './ImageRounded'

interface Props {
  uri?: string | null
  /** Diameter of the picture inside the ring. */
  size: number
  level?: number
  /** Hides the border around the lowest level's white ring. */
  noBorder?: boolean
  /** Hides the level's badge. */
  noImage?: boolean
  /** The badge's size depends on this instead of `size`. It also moves the badge inwards. */
  sizeLevel?: number
  /** Makes the ring thinner, for campaign cards. */
  sizeCard?: boolean
  /** Replaces the level's colour. */
  borderColor?: string
}

/** A user's picture in a ring that has the colour of their level. */
export function UserLevelImage({ uri, size, level, noBorder, noImage, sizeLevel, sizeCard, borderColor }: Props) {
  const { color, image } = getLevelInfo(level)
  const diameter = size + scale(sizeCard ? 2.5 : 5)
  const badge = (sizeLevel || size) * 0.42
  const ring = {
    width: diameter,
    height: diameter,
    borderRadius: diameter / 2,
    backgroundColor: borderColor ?? color,
    borderWidth: level === 0 && !noBorder ? scale(1) : 0,
  }
  return (
    <View style={[UserLevelImageStyle.linearGradientStyle, ring]}>
      <ImageRounded uri={uri} size={size} style={UserLevelImageStyle.imageStyle} />
      {!noImage && (
        <RemoteImage
          source={image}
          style={[
            UserLevelImageStyle.iconStyle,
            { width: badge, height: badge, borderRadius: badge / 2 },
            !!sizeLevel && { top: scale(5), right: scale(5) },
          ]}
        />
      )}
    </View>
  )
}
