import type { ReactNode } from 'react'
import { ImageBackground, type StyleProp, type ViewStyle } from 'react-native'
import placeholder from '@/assets/placeholder.jpg'
import { ImagePH } from '@/components/ImagePH'
import type { AnyStyle } from '@/theme/scale'
import type { CampaignCardProps } from './cardProps'

interface Props {
  card: CampaignCardProps
  style: StyleProp<ViewStyle>
  /** Of the picture too. */
  corners?: AnyStyle
  /** Drawn over the picture. */
  children: ReactNode
}

/** A campaign's picture, which a preview doesn't keep in the phone's store. */
export function CardCover({ card: { detailPicture, isPreview }, style, corners, children }: Props) {
  if (!isPreview)
    return (
      <ImagePH source={{ uri: detailPicture }} style={[style, corners]}>
        {children}
      </ImagePH>
    )
  return (
    <ImageBackground
      source={detailPicture ? { uri: detailPicture } : placeholder}
      style={[style, corners]}
      imageStyle={corners}
    >
      {children}
    </ImageBackground>
  )
}
