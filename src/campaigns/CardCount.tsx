import { Text, View } from 'react-native'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { type GlyphName, Icon } from '@/theme/Icon'
import { ScaledSheet, scale } from '@/theme/scale'

interface Props {
  glyph: GlyphName
  value: number | string
}

export const CardCount = ({ glyph, value }: Props) => (
  <View style={styles.row}>
    <Icon name={glyph} size={scale(15)} color={Colors.white} />
    <Text style={[FontStyle.text_book_13, styles.value]}>{value === '0' ? '--' : value}</Text>
  </View>
)

const styles = ScaledSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', minWidth: '45%', paddingLeft: '5@s' },
  value: { marginLeft: 5, color: Colors.white },
})
