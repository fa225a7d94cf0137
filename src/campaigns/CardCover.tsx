import type { ReactNode } from 'react'
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import placeholder from '@/assets/placeholder.jpg'
import { ImagePH } from '@/components/ImagePH'
import { Colors } from '@/theme/Colors'
import type { CampaignCardProps } from './cardProps'

interface Props {
  card: CampaignCardProps
  style: StyleProp<ViewStyle>
  /** Shown on top of the picture. */
  children: ReactNode
}

/** The colours of a gradient that keeps white text and icons readable on any picture. */
export const shade = [Colors.totalBlack_o1, Colors.transparent]

/** A campaign's picture. In a preview it isn't cached. */
export function CardCover({ card: { detailPicture, isPreview }, style, children }: Props) {
  if (!isPreview)
    return (
      <ImagePH source={{ uri: detailPicture }} style={style}>
        {children}
      </ImagePH>
    )
  return (
    <View style={style}>
      <Image source={detailPicture ? { uri: detailPicture } : placeholder} style={styles.picture} />
      {children}
    </View>
  )
}

const styles = StyleSheet.create({ picture: { position: 'absolute', width: '100%', height: '100%' } })
