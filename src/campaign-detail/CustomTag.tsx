/*
 * Draws a short text as a rounded chip with an optional icon on either side. The whole chip is one
 * touch target, including the cancel icon, which has no handler of its own.
 */
import { Text } from 'react-native'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { Icon } from '@/theme/Icon'
import { ScaledSheet, scale } from '@/theme/scale'

interface Props {
  text: string
  /**
   * Without it the touchable is disabled and the chip is a plain label.
   */
  onPress?: () => void
  showIconTag?: boolean
  showIconCancel?: boolean
}

/** A tag, shown as a chip. */
export const CustomTag = ({ text, onPress, showIconTag, showIconCancel }: Props) => (
  <TouchableOpacityDebounced activeOpacity={0.6} disabled={!onPress} style={styles.chip} onPress={onPress}>
    {showIconTag && <Icon name="tag" size={scale(14)} color={Colors.blue} style={styles.tag} />}
    <Text numberOfLines={1} style={[FontStyle.text_book_13_ls02, styles.text]}>
      {text}
    </Text>
    {showIconCancel && <Icon name="exit" size={scale(14)} color={Colors.blue} style={styles.cancel} />}
  </TouchableOpacityDebounced>
)

/**
 * The chip's maxWidth and the text's flexShrink work together: a long text is cut to one line
 * instead of pushing the icons out.
 */
const styles = ScaledSheet.create({
  chip: {
    maxWidth: '100%',
    height: '24@s',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: '8@s',
    marginTop: '5@s',
    marginRight: '8@s',
    borderRadius: '12@s',
    backgroundColor: Colors.blue_o2,
  },
  tag: { marginRight: '2@s' },
  text: { color: Colors.blue, flexShrink: 1 },
  cancel: { marginLeft: '5@s' },
})
