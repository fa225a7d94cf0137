import type { DiscussionNotificationsRecord, ForumPageRecord, PostLikersPage } from '../../src/posts/records.ts'
import { pageOf } from '../lists.ts'
import { type Done, isTrue, refuse, requireFound, route, type ServiceRequest } from '../routes.ts'
import { sizeMarkOf } from '../world/pictures.ts'
import { moderates, postFor, type WorldPost } from '../world/posts.ts'
import { signedIn } from '../world/sessions.ts'
import { asHtml, localized } from '../world/texts.ts'
import { dateTimeText } from '../world/times.ts'
import { userRowFor } from '../world/views.ts'
import { TURN_OFF, TURN_ON, toggle } from './photos.ts'

export const wantedPost = ({ world }: ServiceRequest, id: unknown) =>
  requireFound(
    world.posts.find((post) => post.id === Number(id)),
    'post',
  )

/** The viewer's role in a campaign's forum. */
export function roleIn({ world, account, query }: ServiceRequest) {
  const campaign = requireFound(world.campaign(query.campaignId), 'campaign')
  return {
    isAppModerator: moderates(account, campaign.id),
    isBannedFromDiscussions: !!account?.isBannedFromDiscussions,
    isAfterRanking: !!campaign.hasStartedRanking,
  }
}

/** Returns the signed-in user. Refuses those who are banned from writing and liking. */
export function requireNotBanned(request: ServiceRequest) {
  const account = signedIn(request)
  if (account.isBannedFromDiscussions)
    throw refuse(403, {
      message: localized(
        'You have been banned from the discussions.',
        'Non puoi più partecipare alle discussioni.',
        'Ya no puedes participar en los debates.',
      ),
    })
  return account
}

export function moderatorOf(request: ServiceRequest, { campaignId }: WorldPost) {
  const account = signedIn(request)
  if (!moderates(account, campaignId)) throw refuse(403, { message: 'not your forum' })
  return account
}

const timeOf = ({ approvedAt, createdAt }: WorldPost) => approvedAt ?? createdAt

/** Posts that aren't approved are visible only to their author and to moderators. */
route<ForumPageRecord>('GET', '/api/campaign-posts', (request) => {
  const { world, account, query } = request
  const role = roleIn(request)
  const posts = world.posts
    .filter(
      ({ campaignId, moderationStatus, userId }) =>
        campaignId === Number(query.campaignId) &&
        moderationStatus === query.moderationStatus &&
        (moderationStatus === 'APPROVED' || role.isAppModerator || userId === account?.id),
    )
    .sort((a, b) => timeOf(b).localeCompare(timeOf(a)))
    .flatMap((post) => postFor(world, account, post))
    .map((campaignPost) => ({ data: { campaignPost } }))
  return { ...role, campaignPosts: pageOf(posts, request) }
})

route<Done>('POST', '/api/campaign-posts/like/:id', (request) => {
  const { id } = requireNotBanned(request)
  const post = wantedPost(request, request.params.id)
  post.likedBy = post.likedBy.filter((other) => other !== id)
  if (isTrue(request.query.liked)) post.likedBy.unshift(id)
  return {}
})

route<PostLikersPage>('GET', '/api/campaign-posts/likes/:id', (request) => {
  const { world, account, params } = request
  const people = wantedPost(request, params.id).likedBy.flatMap((id) => world.account(id) ?? [])
  return {
    likeUsers: pageOf(
      people.map((person) => userRowFor(account, person)),
      request,
      15,
    ),
  }
})

/** A moderator's post is published at once. */
route<Done>('POST', '/api/campaign-posts/store', (request) => {
  const { world, query, files } = request
  const { id: userId } = requireNotBanned(request)
  const { isAppModerator } = roleIn(request)
  const { message = '', taggedUsers = '[]' } = query
  if (!message.trim()) throw refuse(400, { message: 'nothing written' })
  const picture = files.find(({ field }) => field === 'path')
  if (picture && !sizeMarkOf(picture.content)) throw refuse(400, { message: 'not a picture' })
  const now = dateTimeText(new Date())
  world.posts.push({
    id: Math.max(0, ...world.posts.map(({ id }) => id)) + 1,
    campaignId: Number(query.campaignId),
    userId,
    message: asHtml(message, taggedUsers),
    path: picture ? world.keepFile(picture.content) : null,
    moderationStatus: isAppModerator ? 'APPROVED' : 'WAITING',
    moderatorId: isAppModerator ? userId : null,
    approvedAt: isAppModerator ? now : null,
    createdAt: now,
    likedBy: [],
    followedBy: [userId],
  })
  return {}
})

/** Authors can delete a post only while it waits for approval. */
route<Done>('POST', '/api/campaign-posts/delete', (request) => {
  const post = wantedPost(request, request.query.campaignPostId)
  if (post.userId !== signedIn(request).id || post.moderationStatus !== 'WAITING')
    throw refuse(403, { message: 'not yours to delete' })
  request.world.posts = request.world.posts.filter((other) => other !== post)
  return {}
})

const judgements = ['APPROVED', 'REJECTED', 'DELETED'] as const

route<Done>('POST', '/api/campaign-posts/moderate', (request) => {
  const { query } = request
  const post = wantedPost(request, query.campaignPostId)
  const { id } = moderatorOf(request, post)
  const judgement = judgements.find((name) => name === query.moderationStatus)
  if (!judgement) throw refuse(400, { message: 'no such judgement' })
  post.moderationStatus = judgement
  if (judgement === 'APPROVED') Object.assign(post, { moderatorId: id, approvedAt: dateTimeText(new Date()) })
  return {}
})

// Notifications of one post

route<DiscussionNotificationsRecord>('GET', '/api/v5/getDiscussionsNotifications', (request) => {
  const isOn = wantedPost(request, request.query.post_id).followedBy.includes(signedIn(request).id)
  return { buttonText: isOn ? TURN_OFF : TURN_ON, iconName: 'notifica' }
})

/** The value 2 also turns on notifications for discussions in general. */
route<boolean>('POST', '/api/v5/saveDiscussionsNotifications', (request) => {
  const { query } = request
  const account = signedIn(request)
  const { followedBy } = wantedPost(request, query.post_id)
  if (query.discussions_notifications === '2') account.discussionNotifications = true
  if (!account.discussionNotifications) throw refuse(403, { data: ['discussions_notifications_off'] })
  return toggle(followedBy, account.id)
})
