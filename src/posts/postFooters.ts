import { syncToggle } from '@/api/syncToggle'
import { GLOBAL_POSTS_FOOTER, GlobalState } from '@/core/GlobalState'
import { Strings } from '@/core/Strings'
import { showFailure } from '@/navigation/message'
import { PostsService } from './PostsService'
import type { PostFooterRecord } from './records'

/**
 * The viewer's like and the counts of a post, shared by all screens. A component that shows them subscribes:
 *
 *     const footer = useGlobals((get) => get(GLOBAL_POSTS_FOOTER)[post.id]) ?? post
 */
export const footerOf = (post: PostFooterRecord): PostFooterRecord =>
  GlobalState.get(GLOBAL_POSTS_FOOTER)[post.id] ?? post

/** Likes a post, or takes the like back. It shows at once; if the request fails, it is undone with a message. */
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

/** Adds 1 to a post's number of comments, or subtracts 1. Called again with the opposite if the request fails. */
export const countComment = (post: PostFooterRecord, adding: boolean) =>
  GlobalState.updatePostFooter(PostsService.updateFooterComments(footerOf(post), adding))
