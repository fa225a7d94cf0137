import { Text } from 'react-native'
import { Strings } from '@/core/Strings'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet } from '@/theme/scale'

interface Props {
  numComments: number | string
  /** Absent if the comments can't be opened. */
  onPress?: () => void
}

/** "7 Comments", with a link to them. */
export const PostComments = ({ numComments, onPress }: Props) => (
  <Text accessibilityRole={onPress && 'link'} style={[FontStyle.text_book_13, styles.text]} onPress={onPress}>
    {numComments} {Number(numComments) === 1 ? Strings.label_comment : Strings.label_comments}
  </Text>
)

const styles = ScaledSheet.create({
  // High enough for a finger
  text: { paddingVertical: '12@s', color: Colors.gray10 },
})
