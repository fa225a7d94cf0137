import type { PhotoCommentRow, PhotoCommentsPage } from '../../src/photos/records.ts'
import type { CommentRecord, PostLikersPage } from '../../src/posts/records.ts'
import { pageOf } from '../lists.ts'
import { type Done, isTrue, known, refuse, reply, route, type ServiceRequest } from '../routes.ts'
import type { Account } from '../world/accounts.ts'
import { asHtml, isAbout, type Subject, type WorldComment } from '../world/comments.ts'
import { signedIn } from '../world/sessions.ts'
import { dateTimeText } from '../world/times.ts'
import { authorFor, followStatus } from '../world/views.ts'
import type { World } from '../world/world.ts'

const PAGE = 15

/** The comment as this viewer gets it. */
function commentFor(world: World, viewer: Account | null, comment: WorldComment): CommentRecord {
  const { id, about, userId, message, createdAt, likedBy, reports } = comment
  const author = known(world.account(userId), 'user')
  const photo = about.kind === 'photo' ? world.photo(about.id) : null
  return {
    id,
    ...(photo && { photoId: photo.id }),
    user: authorFor(viewer, author),
    message,
    createdAt,
    liked: !!viewer && likedBy.includes(viewer.id),
    likesCount: likedBy.length,
    // Who has made a photo looks after what is said about it.
    canDelete: !!viewer && (userId === viewer.id || photo?.userId === viewer.id || viewer.type === 2),
    isReportable: !!viewer && !reports.some((report) => report.userId === viewer.id),
  }
}

/** The newest page first, each with its oldest comment first; with a comment's id, the page that holds it. */
function threadPage(request: ServiceRequest, about: Subject, commentId?: string) {
  const newestFirst = request.world.comments.filter(isAbout(about)).reverse()
  const index = newestFirst.findIndex(({ id }) => id === Number(commentId))
  const query = index < 0 ? request.query : { ...request.query, page: String(Math.floor(index / PAGE) + 1) }
  const page = pageOf(newestFirst, { ...request, query }, PAGE)
  return { ...page, data: page.data.reverse() }
}

function store(request: ServiceRequest, about: Subject): WorldComment {
  const { world, query } = request
  const { message = '', taggedUsers = '[]' } = query
  if (!message.trim()) throw refuse(400, { message: 'nothing written' })
  const names = (JSON.parse(taggedUsers) as { name: string }[]).map(({ name }) => name)
  const comment: WorldComment = {
    id: Math.max(0, ...world.comments.map(({ id }) => id)) + 1,
    about,
    userId: signedIn(request).id,
    message: asHtml(message, names),
    createdAt: dateTimeText(new Date()),
    likedBy: [],
    reports: [],
  }
  world.comments.push(comment)
  return comment
}

const wanted = ({ world }: ServiceRequest, id: unknown) =>
  known(
    world.comments.find((comment) => comment.id === Number(id)),
    'comment',
  )

function remove(request: ServiceRequest, id: unknown) {
  const comment = wanted(request, id)
  const account = signedIn(request)
  if (!commentFor(request.world, account, comment).canDelete) throw refuse(403, { message: 'not your comment' })
  request.world.comments = request.world.comments.filter((other) => other !== comment)
}

function like(request: ServiceRequest): Done {
  const { id } = signedIn(request)
  const comment = wanted(request, request.params.id)
  comment.likedBy = comment.likedBy.filter((other) => other !== id)
  if (isTrue(request.query.liked)) comment.likedBy.unshift(id)
  return {}
}

function likers(request: ServiceRequest): PostLikersPage {
  const { world, account, params } = request
  const rows = wanted(request, params.id).likedBy.map((userId) => {
    const person = known(world.account(userId), 'user')
    const { id, name, picture, level, isQuelvor, isBrand, quality } = person
    return { id, name, picture, level, isQuelvor, isBrand, quality, following_status: followStatus(account, person) }
  })
  return { likeUsers: pageOf(rows, request, PAGE) }
}

// Of photos

function wantedPhoto({ world }: ServiceRequest, id: unknown) {
  const photo = world.photo(id)
  // The body is just this word.
  if (!photo || photo.isDelete) throw reply(404, '"photo_not_available"')
  return photo
}

const asPhotoRow = ({ world, account }: ServiceRequest, comment: WorldComment): PhotoCommentRow => ({
  data: { photoComment: commentFor(world, account, comment) },
})

route<PhotoCommentsPage>('GET', '/api/photo-comments', (request) => {
  const { photoId, photoCommentId } = request.query
  const { id, isHide } = wantedPhoto(request, photoId)
  const page = threadPage(request, { kind: 'photo', id }, photoCommentId)
  return {
    photoComments: { ...page, data: page.data.map((comment) => asPhotoRow(request, comment)) },
    isHiddenPhoto: isHide,
  }
})

route<PhotoCommentRow>('POST', '/api/photo-comments/store/:photo', (request) => {
  const photo = wantedPhoto(request, request.params.photo)
  const comment = store(request, { kind: 'photo', id: photo.id })
  photo.commentsCount = Number(photo.commentsCount) + 1
  return asPhotoRow(request, comment)
})

route<Done>('POST', '/api/photo-comments/delete', (request) => {
  const photo = wantedPhoto(request, request.query.photoId)
  remove(request, request.query.photoCommentId)
  photo.commentsCount = Number(photo.commentsCount) - 1
  return {}
})

route<Done>('POST', '/api/photo-comments/like/:id', like)
route<PostLikersPage>('GET', '/api/photo-comments/likes/:id', likers)
