import type { ReactNode } from 'react'
import { Text, View } from 'react-native'
import { ImagePH } from '@/components/ImagePH'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { type GlyphName, Icon } from '@/theme/Icon'
import { ScaledSheet, scale } from '@/theme/scale'

interface Props {
  picture: ReactNode
  /** Before the title. */
  glyph?: GlyphName
  title: string
  isQuelvor?: boolean
  subtitle?: string | false
  onPress: () => void
}

/** The layout of all kinds of search results. */
export const ResultRow = ({ picture, glyph, title, isQuelvor, subtitle, onPress }: Props) => (
  <TouchableOpacityDebounced style={styles.row} onPress={onPress}>
    <View style={styles.picture}>{picture}</View>
    <View style={styles.texts}>
      <View style={styles.line}>
        {glyph && <Icon name={glyph} size={scale(16)} color={Colors.black} style={styles.glyph} />}
        <Text numberOfLines={1} style={[FontStyle.text_medium_14_l18, styles.title]}>
          {title}
        </Text>
        {isQuelvor && <Icon name="quelvor-logo" size={scale(11)} color={Colors.black_o1} style={styles.quelvor} />}
      </View>
      {!!subtitle && (
        <Text numberOfLines={1} style={[FontStyle.text_regular_11, styles.subtitle]}>
          {subtitle}
        </Text>
      )}
    </View>
  </TouchableOpacityDebounced>
)

export const SquarePicture = ({ uri }: { uri: string | null }) => <ImagePH source={{ uri }} style={styles.square} />

const styles = ScaledSheet.create({
  row: { flexDirection: 'row', height: '50@s', padding: '10@ms', backgroundColor: Colors.white },
  picture: { alignItems: 'center', justifyContent: 'center' },
  square: { width: '38@s', height: '38@s', borderRadius: '5@s' },
  texts: { flex: 1, justifyContent: 'center', marginHorizontal: '10@s' },
  line: { flexDirection: 'row' },
  glyph: { marginTop: '1@s', marginRight: '3@s' },
  title: { flexShrink: 1 },
  quelvor: { marginTop: '3@s', marginLeft: '3@s' },
  subtitle: { color: Colors.gray3 },
})
