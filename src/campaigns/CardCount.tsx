import { Text, View } from 'react-native'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { type GlyphName, Icon } from '@/theme/Icon'
import { ScaledSheet, scale } from '@/theme/scale'

interface Props {
  value?: number | string | null
}

const CardCount = ({ glyph, value }: Props & { glyph: GlyphName }) => (
  <View style={styles.row}>
    <Icon name={glyph} size={scale(15)} color={Colors.white} />
    <Text style={[FontStyle.text_book_13, styles.value]}>{value === '0' ? '--' : value}</Text>
  </View>
)

export const CardLikesCount = ({ value }: Props) => <CardCount glyph="star1" value={value} />
export const CardVotesCount = ({ value }: Props) => <CardCount glyph="vote" value={value} />

const styles = ScaledSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
  value: { marginLeft: 5, color: Colors.white },
})
