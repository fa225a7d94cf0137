import { Text, View } from 'react-native'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { Icon } from '@/theme/Icon'
import { ScaledSheet, scale } from '@/theme/scale'

interface Props {
  title: string
  /** Shows a line between this section and the one above. */
  hasSeparator: boolean
  /** The text of the link to all results. Without it there is no link. */
  linkText?: string
  onPressLink: () => void
}

export const SearchSectionHeader = ({ title, hasSeparator, linkText, onPressLink }: Props) => (
  <>
    {hasSeparator && <View style={styles.separator} />}
    <View style={styles.row}>
      <Text accessibilityRole="header" style={[FontStyle.text_book_14_l18, styles.title]}>
        {title}
      </Text>
      {linkText && (
        <TouchableOpacityDebounced activeOpacity={0.6} hitSlop={10} style={styles.link} onPress={onPressLink}>
          <Text style={[FontStyle.text_book_11, styles.linkText]}>{`${linkText}\u00a0`}</Text>
          <Icon name="forward" size={scale(12)} color={Colors.maskViolet} />
        </TouchableOpacityDebounced>
      )}
    </View>
  </>
)

const styles = ScaledSheet.create({
  separator: { height: '1@s', marginTop: '15@s', backgroundColor: Colors.gray7 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: '16@s',
    paddingVertical: '8@s',
  },
  title: { color: Colors.gray3 },
  link: { flexDirection: 'row', alignItems: 'center' },
  linkText: { color: Colors.maskViolet },
})
