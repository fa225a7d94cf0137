/*
 * Lays a coloured badge over the top left corner of a round picture. The badge is positioned
 * absolutely, so it takes no room in the layout.
 */
import { Text, View } from 'react-native'
import { ImageRounded } from '@/components/ImageRounded'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet, scale } from '@/theme/scale'

interface Props {
  picture?: string
  size?: number
  badgeText: string
  badgeColor: string
}

/** A round picture with a badge in the corner. */
export const BadgeRoundedPicture = (props: Props) => {
  // The default also applies if a caller passes undefined. The badge doesn't grow with `size`.
  const { picture, size = scale(69), badgeText, badgeColor } = props
  return (
    <View>
      <ImageRounded uri={picture} size={size} style={styles.picture} />
      <View style={[styles.badge, { backgroundColor: badgeColor }]}>
        <Text style={[FontStyle.text_medium_14, styles.text]}>{badgeText}</Text>
      </View>
    </View>
  )
}

/**
 * The badge is a circle because its radius is half of its width and height.
 */
const styles = ScaledSheet.create({
  picture: { borderWidth: 1, borderColor: Colors.gray6 },
  text: { color: Colors.white },
  badge: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: '25@s',
    height: '25@s',
    borderRadius: '12.5@s',
    alignItems: 'center',
    justifyContent: 'center',
  },
})
