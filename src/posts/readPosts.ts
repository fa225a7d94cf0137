import { idOf, isTrue, numberOrZero, recordOf, recordsOf, textOf, textOrEmpty, withFlags } from '@/api/read'
import { authorOf } from '@/photos/photoItemsOf'
import type { CommentRecord, CommentReportRecord, PostRecord } from './records'

const textOrNull = (value: unknown) => textOf(value) || null

/** Null if the value isn't a post. */
export function postOf(value: unknown): PostRecord | null {
  const post = recordOf<PostRecord>(value, {
    id: numberOrZero,
    campaignId: numberOrZero,
    user: authorOf,
    message: textOrEmpty,
    path: textOrNull,
    moderatorName: textOrNull,
    moderatorPicture: textOrNull,
    liked: isTrue,
    likesCount: numberOrZero,
    commentsCount: numberOrZero,
    approvedAt: textOrNull,
    createdAt: textOrEmpty,
  })
  return post.id ? withFlags(post) : null
}

const reportsOf = (value: unknown) =>
  recordsOf<CommentReportRecord>(value, { user: authorOf, message: textOrEmpty, createdAt: textOrEmpty })

/** Null if the value isn't a comment. */
function commentOf(value: unknown): CommentRecord | null {
  const comment = recordOf<CommentRecord>(value, {
    id: numberOrZero,
    campaignPostId: idOf,
    campaignId: idOf,
    photoId: idOf,
    user: authorOf,
    message: textOrEmpty,
    createdAt: textOrEmpty,
    liked: isTrue,
    likesCount: numberOrZero,
    userReportedComments: (reports) => (Array.isArray(reports) ? reportsOf(reports) : undefined),
  })
  return comment.id ? withFlags(comment) : null
}

const rowsOf = (value: unknown) =>
  recordsOf<{ data: Record<string, unknown> }>(value, { data: recordOf }).map(({ data }) => data)

const isNotNull = <Item>(item: Item | null): item is Item => item !== null

/** Reads the posts of a page's rows. */
export const postsOf = (rows: unknown) =>
  rowsOf(rows)
    .map(({ campaignPost }) => postOf(campaignPost))
    .filter(isNotNull)

/** Reads the comments of a page's rows. The answer to a new comment is a single row: pass it in an array. */
export const commentsOf = (rows: unknown) =>
  rowsOf(rows)
    .map(({ postComment, photoComment }) => commentOf(postComment ?? photoComment))
    .filter(isNotNull)
