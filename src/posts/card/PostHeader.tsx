import { Text, View } from 'react-native'
import { POSTS_WAITING } from '@/core/AppConstants'
import { Strings } from '@/core/Strings'
import { PhotoCardUserInfo } from '@/photos/PhotoCardUserInfo'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet } from '@/theme/scale'
import type { PostRecord } from '../records'

interface Props {
  post: PostRecord
  isAfterRanking?: boolean
}

/** The author of a post, and labels while it waits for approval. */
export const PostHeader = ({ post, isAfterRanking }: Props) => (
  <View style={styles.header}>
    {post.moderationStatus === POSTS_WAITING && (
      <View style={styles.tags}>
        <Text style={[FontStyle.text_book_11, styles.tag]}>{Strings.label_in_approval_simple}</Text>
        {post.isAppModerator && (
          <Text style={[FontStyle.text_book_11, styles.tag, styles.phase]}>
            {isAfterRanking ? Strings.label_post_ranking : Strings.label_pre_ranking}
          </Text>
        )}
      </View>
    )}
    <PhotoCardUserInfo template="post" user={post.user} data={post} />
  </View>
)

const styles = ScaledSheet.create({
  header: { marginBottom: '8@s' },
  tags: { flexDirection: 'row', columnGap: '5@s', marginBottom: '8@s' },
  tag: {
    paddingHorizontal: '6@s',
    paddingVertical: '2@s',
    borderRadius: '3@s',
    overflow: 'hidden',
    color: Colors.white,
    backgroundColor: Colors.purpley,
  },
  phase: { backgroundColor: Colors.gray11 },
})
