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
  /** No rim around the white ring of a wood user. */
  noBorder?: boolean
  /** No level badge. */
  noImage?: boolean
  /** Sizes the badge in place of `size`, and moves it inwards. */
  sizeLevel?: number
  /** The thinner ring of campaign cards. */
  sizeCard?: boolean
  /** In place of the level's colour. */
  borderColor?: string
}

/** A user's picture in the ring of their level. */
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
