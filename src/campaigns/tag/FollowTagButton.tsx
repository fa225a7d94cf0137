import { Text } from 'react-native'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { Strings } from '@/core/Strings'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet } from '@/theme/scale'

const looks = {
  follow: { text: Strings.label_follow, color: Colors.white, backgroundColor: Colors.blue },
  following: { text: Strings.label_following, color: Colors.gray1, backgroundColor: Colors.gray7 },
}

/** Renders nothing until it is known whether the user follows the tag. */
export function FollowTagButton({ isFollowing, onPress }: { isFollowing?: boolean; onPress: () => void }) {
  if (isFollowing === undefined) return null
  const { text, color, backgroundColor } = looks[isFollowing ? 'following' : 'follow']
  return (
    <TouchableOpacityDebounced hitSlop={10} style={[styles.button, { backgroundColor }]} onPress={onPress}>
      <Text style={[FontStyle.text_book_12, { color }]}>{text}</Text>
    </TouchableOpacityDebounced>
  )
}

const styles = ScaledSheet.create({
  button: { paddingHorizontal: 10, paddingVertical: 2, borderRadius: 15 },
})
