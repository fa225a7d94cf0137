import { Text, View } from 'react-native'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { PaddingFromTop } from '@/core/AppConstants'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { type GlyphName, Icon } from '@/theme/Icon'
import { ScaledSheet, scale } from '@/theme/scale'
import { spokenGlyph } from '@/theme/spokenGlyph'

interface Props {
  title?: string
  onBack: () => void
  onSearch?: () => void
}

const Glyph = ({ name, onPress }: { name: GlyphName; onPress: () => void }) => (
  <TouchableOpacityDebounced accessibilityLabel={spokenGlyph(name)} hitSlop={10} onPress={onPress}>
    <Icon name={name} size={scale(24)} color={Colors.black} />
  </TouchableOpacityDebounced>
)

/** The bar that the campaign lists draw themselves. */
export const ListHeader = ({ title, onBack, onSearch }: Props) => (
  <View style={[styles.bar, onSearch ? styles.bordered : styles.plain]}>
    <View style={styles.side}>
      <Glyph name="back" onPress={onBack} />
    </View>
    <View style={styles.middle}>
      <Text numberOfLines={1} accessibilityRole="header" style={FontStyle.text_medium_17}>
        {title}
      </Text>
    </View>
    <View style={[styles.side, styles.right]}>{onSearch && <Glyph name="magnify" onPress={onSearch} />}</View>
  </View>
)

const styles = ScaledSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    height: PaddingFromTop + scale(45),
    backgroundColor: Colors.white,
  },
  bordered: {
    paddingHorizontal: '16@s',
    paddingBottom: '10@s',
    borderBottomWidth: '1@s',
    borderBottomColor: Colors.gray7,
  },
  plain: { paddingHorizontal: 10, paddingBottom: 10 },
  side: { flex: 1, alignItems: 'flex-start' },
  middle: { flex: 3, alignItems: 'center' },
  right: { alignItems: 'flex-end' },
})
