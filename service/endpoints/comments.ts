import type { PhotoCommentRow, PhotoCommentsPage } from '../../src/photos/records.ts'
import type {
  CommentRecord,
  CommentRow,
  CommentsPage,
  ForumPageRecord,
  PostLikersPage,
} from '../../src/posts/records.ts'
import { pageOf } from '../lists.ts'
import { type Done, isTrue, refuse, reply, requireFound, route, type ServiceRequest } from '../routes.ts'
import { isAbout, type Subject, type WorldComment } from '../world/comments.ts'
import { moderates, postFor } from '../world/posts.ts'
import { signedIn } from '../world/sessions.ts'
import { asHtml } from '../world/texts.ts'
import { dateTimeText } from '../world/times.ts'
import { authorFor, userRowFor } from '../world/views.ts'
import { moderatorOf, requireNotBanned, roleIn, wantedPost } from './posts.ts'

const PAGE = 15

/** The comment as sent to this viewer. */
function commentFor({ world, account }: ServiceRequest, comment: WorldComment): CommentRecord {
  const { id, about, userId, message, createdAt, likedBy, reports } = comment
  const photo = about.kind === 'photo' ? world.photo(about.id) : null
  const post = about.kind === 'post' ? world.posts.find((candidate) => candidate.id === about.id) : null
  const isOwn = userId === account?.id
  return {
    id,
    ...(photo && { photoId: photo.id }),
    ...(post && { campaignPostId: post.id, campaignId: post.campaignId }),
    user: authorFor(account, requireFound(world.account(userId), 'user')),
    message,
    createdAt,
    liked: !!account && likedBy.includes(account.id),
    likesCount: likedBy.length,
    // A photo's author and administrators may delete all comments on it.
    canDelete: isOwn || (!!photo && !!account && (photo.userId === account.id || account.type === 2)),
    isReportable: !isOwn && !reports.some((report) => report.userId === account?.id),
  }
}

/**
 * The first page has the newest comments, and each page begins with its oldest one. With a comment's id, returns the
 * page that contains it.
 */
function threadPage(request: ServiceRequest, about: Subject, commentId?: string) {
  const newestFirst = request.world.comments.filter(isAbout(about)).reverse()
  const index = newestFirst.findIndex(({ id }) => id === Number(commentId))
  const query = index < 0 ? request.query : { ...request.query, page: String(Math.floor(index / PAGE) + 1) }
  const page = pageOf(newestFirst, { ...request, query }, PAGE)
  return { ...page, data: page.data.reverse() }
}

function store({ world, query }: ServiceRequest, userId: number, about: Subject) {
  const { message = '', taggedUsers } = query
  if (!message.trim()) throw refuse(400, { message: 'nothing written' })
  const comment: WorldComment = {
    id: Math.max(0, ...world.comments.map(({ id }) => id)) + 1,
    about,
    userId,
    message: asHtml(message, taggedUsers),
    createdAt: dateTimeText(new Date()),
    likedBy: [],
    reports: [],
  }
  world.comments.push(comment)
  return comment
}

const wanted = ({ world }: ServiceRequest, id: unknown) =>
  requireFound(
    world.comments.find((comment) => comment.id === Number(id)),
    'comment',
  )

function drop({ world }: ServiceRequest, comment: WorldComment) {
  world.comments = world.comments.filter((other) => other !== comment)
}

function remove(request: ServiceRequest, id: unknown) {
  const comment = wanted(request, id)
  if (!commentFor(request, comment).canDelete) throw refuse(403, { message: 'not your comment' })
  drop(request, comment)
}

function like(request: ServiceRequest, userId: number): Done {
  const comment = wanted(request, request.params.id)
  comment.likedBy = comment.likedBy.filter((other) => other !== userId)
  if (isTrue(request.query.liked)) comment.likedBy.unshift(userId)
  return {}
}

function likers(request: ServiceRequest): PostLikersPage {
  const { world, account, params } = request
  const people = wanted(request, params.id).likedBy.flatMap((id) => world.account(id) ?? [])
  const rows = people.map((person) => userRowFor(account, person))
  return { likeUsers: pageOf(rows, request, PAGE) }
}

// Comments on photos

function wantedPhoto({ world }: ServiceRequest, id: unknown) {
  const photo = world.photo(id)
  // The body is only this text, without the usual fields.
  if (!photo || photo.isDelete) throw reply(404, '"photo_not_available"')
  return photo
}

const photoRow = (request: ServiceRequest, comment: WorldComment): PhotoCommentRow => ({
  data: { photoComment: commentFor(request, comment) },
})

route<PhotoCommentsPage>('GET', '/api/photo-comments', (request) => {
  const { photoId, photoCommentId } = request.query
  const { id, isHide } = wantedPhoto(request, photoId)
  const page = threadPage(request, { kind: 'photo', id }, photoCommentId)
  return {
    photoComments: { ...page, data: page.data.map((comment) => photoRow(request, comment)) },
    isHiddenPhoto: isHide,
  }
})

route<PhotoCommentRow>('POST', '/api/photo-comments/store/:photo', (request) => {
  const photo = wantedPhoto(request, request.params.photo)
  const comment = store(request, signedIn(request).id, { kind: 'photo', id: photo.id })
  photo.commentsCount = Number(photo.commentsCount) + 1
  return photoRow(request, comment)
})

route<Done>('POST', '/api/photo-comments/delete', (request) => {
  const photo = wantedPhoto(request, request.query.photoId)
  remove(request, request.query.photoCommentId)
  photo.commentsCount = Number(photo.commentsCount) - 1
  return {}
})

route<Done>('POST', '/api/photo-comments/like/:id', (request) => like(request, signedIn(request).id))
route<PostLikersPage>('GET', '/api/photo-comments/likes/:id', likers)

// Comments on posts

const postRow = (request: ServiceRequest, comment: WorldComment): CommentRow => ({
  data: { postComment: commentFor(request, comment) },
})

route<CommentsPage>('GET', '/api/post-comments', (request) => {
  const { world, account, query } = request
  const post = wantedPost(request, query.campaignPostId)
  if (post.moderationStatus !== 'APPROVED') throw refuse(404, { message: 'post not found' })
  const page = threadPage(request, { kind: 'post', id: post.id }, query.postCommentId)
  return {
    postComments: { ...page, data: page.data.map((comment) => postRow(request, comment)) },
    campaignPost: postFor(world, account, post)[0],
    isBannedFromDiscussions: !!account?.isBannedFromDiscussions,
  }
})

route<CommentRow>('POST', '/api/post-comments/store', (request) => {
  const { id } = wantedPost(request, request.query.campaignPostId)
  return postRow(request, store(request, requireNotBanned(request).id, { kind: 'post', id }))
})

route<Done>('POST', '/api/post-comments/delete', (request) => {
  remove(request, request.query.postCommentId)
  return {}
})

route<Done>('POST', '/api/post-comments/like/:id', (request) => like(request, requireNotBanned(request).id))
route<PostLikersPage>('GET', '/api/post-comments/likes/:id', likers)

/** If a moderator reports a comment, it is deleted at once. */
route<Done>('POST', '/api/post-comments/reported/:id', (request) => {
  const { id: userId } = signedIn(request)
  const comment = wanted(request, request.params.id)
  const { campaignId } = wantedPost(request, comment.about.id)
  if (moderates(request.account, campaignId)) drop(request, comment)
  else if (!commentFor(request, comment).isReportable) throw refuse(403, { message: 'reported before' })
  const reason = request.query.rejectionMessage ?? ''
  comment.reports.push({ userId, reason, createdAt: dateTimeText(new Date()) })
  return {}
})

route<ForumPageRecord>('GET', '/api/post-comments/reported', (request) => {
  const { world, account, query } = request
  const role = roleIn(request)
  if (!role.isAppModerator) throw refuse(403, { message: 'not your forum' })
  const posts = world.posts.filter(({ campaignId }) => campaignId === Number(query.campaignId)).map(({ id }) => id)
  const reported = world.comments.filter(
    ({ about, reports }) => about.kind === 'post' && posts.includes(about.id) && reports.length,
  )
  const page = pageOf(reported, request)
  const rows = page.data.map((comment) => ({
    data: {
      postComment: {
        ...commentFor(request, comment),
        userReportedComments: comment.reports.map(({ userId, reason, createdAt }) => ({
          user: authorFor(account, requireFound(world.account(userId), 'user')),
          message: asHtml(reason),
          createdAt,
        })),
      },
    },
  }))
  return { ...role, postCommentsReported: { ...page, data: rows } }
})

/** Either confirms the reports and deletes the comment, or removes the reports. */
route<Done>('POST', '/api/post-comments/moderate', (request) => {
  const comment = wanted(request, request.query.postCommentId)
  moderatorOf(request, wantedPost(request, comment.about.id))
  if (isTrue(request.query.reportConfirmation)) drop(request, comment)
  else comment.reports = []
  return {}
})
