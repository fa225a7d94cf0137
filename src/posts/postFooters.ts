import { syncToggle } from '@/api/syncToggle'
import { GLOBAL_POSTS_FOOTER, GlobalState } from '@/core/GlobalState'
import { Strings } from '@/core/Strings'
import { showFailure } from '@/navigation/message'
import { PostsService } from './PostsService'
import type { PostFooterRecord } from './records'

/**
 * What the viewer has made of a post, wherever they did. To be drawn with it, a component reads the cached record:
 *
 *     const footer = useGlobals((get) => get(GLOBAL_POSTS_FOOTER)[post.id]) ?? post
 */
export const footerOf = (post: PostFooterRecord): PostFooterRecord =>
  GlobalState.get(GLOBAL_POSTS_FOOTER)[post.id] ?? post

/** Gives the post the viewer's like, or takes it back. It shows at once; a refused one is put back, and told. */
export function setPostLiked(post: PostFooterRecord, isLiked: boolean) {
  syncToggle(
    {
      key: `post ${post.id}`,
      isSet: footerOf(post).liked,
      send: (liked) => PostsService.toggleLike(post.id, liked),
      show(liked) {
        const footer = footerOf(post)
        if (footer.liked !== liked) GlobalState.updatePostFooter(PostsService.updateFooterLikes(footer))
      },
    },
    isLiked,
  ).catch((failure) => showFailure(failure, Strings.message_general_error))
}

/** A comment more or less, as it is sent or deleted, and the other way round when that is refused. */
export const countComment = (post: PostFooterRecord, adding: boolean) =>
  GlobalState.updatePostFooter(PostsService.updateFooterComments(footerOf(post), adding))
