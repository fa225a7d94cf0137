import { Text } from 'react-native'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { Strings } from '@/core/Strings'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'

interface Props {
  numComments: number | string
  /** Absent where the comments can't be read. */
  onPress?: () => void
}

/** "7 Comments", and the way to them. */
export const PostComments = ({ numComments, onPress }: Props) => (
  <TouchableOpacityDebounced activeOpacity={0.2} disabled={!onPress} hitSlop={8} onPress={onPress}>
    <Text style={[FontStyle.text_book_13, { color: Colors.gray10 }]}>
      {numComments} {Number(numComments) === 1 ? Strings.label_comment : Strings.label_comments}
    </Text>
  </TouchableOpacityDebounced>
)
