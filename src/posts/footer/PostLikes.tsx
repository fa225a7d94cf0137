import { Text } from 'react-native'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { Strings } from '@/core/Strings'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { Icon } from '@/theme/Icon'
import { ScaledSheet, scale } from '@/theme/scale'

interface Props {
  numLikes: number
  onPress: () => void
}

/** The number of likes of a post or a comment, with a link to the users. */
export const PostLikes = ({ numLikes, onPress }: Props) => (
  <TouchableOpacityDebounced
    accessibilityRole="link"
    accessibilityLabel={`${numLikes} ${Strings.label_like}`}
    style={styles.row}
    onPress={onPress}
  >
    <Text style={[FontStyle.text_book_13, { color: Colors.gray2 }]}>{numLikes}</Text>
    <Icon name="heart-post" size={scale(15)} color={Colors.gray2} />
  </TouchableOpacityDebounced>
)

const styles = ScaledSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', columnGap: '3@s', paddingVertical: '10@s' },
})
