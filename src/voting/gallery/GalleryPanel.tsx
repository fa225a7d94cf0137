import type { ReactNode } from 'react'
import { Text, View } from 'react-native'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { type GlyphName, Icon } from '@/theme/Icon'
import { ScaledSheet, scale } from '@/theme/scale'

interface Props {
  glyph: GlyphName
  text: string
  /** Buttons. */
  children?: ReactNode
}

/** A page of a gallery with a message instead of a photo. */
export const GalleryPanel = ({ glyph, text, children }: Props) => (
  <View style={styles.panel}>
    <Icon name={glyph} size={scale(35)} color={Colors.white} />
    <Text style={[FontStyle.text_regular_14, styles.text]}>{text}</Text>
    {children}
  </View>
)

const styles = ScaledSheet.create({
  panel: { alignItems: 'center', gap: '20@s', paddingHorizontal: '40@s' },
  text: { textAlign: 'center', color: Colors.white },
})
