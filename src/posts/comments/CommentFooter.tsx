import { Text, View } from 'react-native'
import { GlyphButton } from '@/components/GlyphButton'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { fromNowFormatLocale } from '@/core/display'
import { Strings } from '@/core/Strings'
import { Router } from '@/navigation/Router'
import { forMembers } from '@/session/forMembers'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet, scale } from '@/theme/scale'
import type { CommentRecord } from '../records'
import type { CommentThread } from './CommentThread'

interface Props {
  comment: CommentRecord
  thread: CommentThread
  isBanned?: boolean
  onAnswer: () => void
}

/** How old a comment is, and what others make of it. */
export function CommentFooter({ comment, thread, isBanned, onAnswer }: Props) {
  const { id, createdAt, liked, likesCount } = comment
  const like = () => forMembers(() => thread.setLiked(comment, !liked))
  const openLikes = () =>
    Router.push('photoLikes', { paginator: thread.service.buildLikesPaginator(id), title: Strings.label_like })
  return (
    <View style={styles.line}>
      <Text style={[FontStyle.text_book_11, { color: Colors.gray3 }]}>{fromNowFormatLocale(createdAt)}</Text>
      {!isBanned && (
        <GlyphButton
          name="heart-post"
          size={scale(13)}
          color={liked ? Colors.red : Colors.gray2}
          hitSlop={5}
          onPress={like}
        />
      )}
      <Text style={[FontStyle.text_book_13, styles.gray]}>.</Text>
      {!isBanned && (
        <TouchableOpacityDebounced hitSlop={10} onPress={onAnswer}>
          <Text style={[FontStyle.text_book_13, styles.gray]}>{Strings.label_answer}</Text>
        </TouchableOpacityDebounced>
      )}
      <TouchableOpacityDebounced style={styles.likes} onPress={openLikes}>
        <Text style={[FontStyle.text_book_13, styles.gray]}>{likesCount}</Text>
      </TouchableOpacityDebounced>
    </View>
  )
}

const styles = ScaledSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', columnGap: '8@s' },
  gray: { color: Colors.gray2 },
  likes: { marginLeft: 'auto' },
})
