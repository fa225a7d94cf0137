/*
 * Builds the demo forum posts and turns a stored post into what one viewer receives. demoPosts
 * lists campaign, author and exceptions, and aDemoPost derives the remaining fields from the
 * post's place in that list. postFor works later, when a post is sent: it replaces stored user ids
 * with the author, the moderator's name and picture, counts and flags, which depend on the viewer
 * and on the world's accounts and comments at that moment.
 */
import type { ModerationStatus, PostRecord } from '../../src/posts/records.ts'
import type { Account } from './accounts.ts'
import { isAbout } from './comments.ts'
import { pictureOf } from './pictures.ts'
import { seededRandom } from './random.ts'
import { inHours } from './times.ts'
import { authorFor } from './views.ts'
import type { World } from './world.ts'

export interface WorldPost {
  id: number
  campaignId: number
  userId: number
  /** HTML */
  message: string
  /** Address of the picture. */
  path: string | null
  moderationStatus: ModerationStatus
  /** The moderator who has approved the post. */
  moderatorId: number | null
  /** "YYYY-MM-DD HH:mm:ss" */
  approvedAt: string | null
  createdAt: string
  likedBy: number[]
  /** The users who are notified of new comments. */
  followedBy: number[]
}

/**
 * Accounts of type 2 moderate every forum, others just the campaigns in their moderatedForums.
 * Without a viewer the result is false, not null.
 */
export const moderates = (viewer: Account | null, campaignId: number) =>
  !!viewer && (viewer.type === 2 || viewer.moderatedForums.includes(campaignId))

/** The post as sent to this viewer; empty if its author doesn't exist. */
export function postFor(world: World, viewer: Account | null, post: WorldPost): PostRecord[] {
  // Taking these out of rest keeps the lists of user ids out of the answer: the viewer gets the
  // number of likes and whether their own is among them.
  const { userId, moderatorId, likedBy, followedBy, ...rest } = post
  const author = world.account(userId)
  // An empty array instead of null lets a caller use flatMap and drop such posts in the same step.
  if (!author) return []
  const moderator = world.account(moderatorId)
  return [
    {
      ...rest,
      user: authorFor(viewer, author),
      moderatorName: moderator?.name ?? null,
      moderatorPicture: moderator?.picture ?? null,
      isAppModerator: moderates(viewer, post.campaignId),
      liked: !!viewer && likedBy.includes(viewer.id),
      likesCount: likedBy.length,
      commentsCount: world.comments.filter(isAbout({ kind: 'post', id: post.id })).length,
    },
  ]
}

const talk: [text: string, subject?: string][] = [
  ['<p>First time here. Is a phone good enough, or do I need a real camera?</p>'],
  ['<p>Found this spot by accident. Not for the campaign, just because.</p>', 'pier'],
  ['<p>My alarm says 4:40. My bed says no. Who else?</p>'],
  [
    '<p>I have written down <a href="https://example.com/light">when the light is best</a> for every month.</p><p>Corrections welcome!</p>',
  ],
  ['<p>Lost a lens cap near the old jetty. If you see it, say hello from me.</p>', 'jetty'],
  ['<p>What do you do when it rains for a week?</p>'],
  ['<p>Thank you for all the tips, this is what came out of them</p>', 'sunrise'],
  ['<p>Tripod or no tripod? I carry mine for the looks, mostly.</p>'],
  ['<p>Is anybody near Bologna on Sunday? We could go out together.</p>'],
  ['<p>I voted for twenty minutes and forgot my coffee. Great photos this time 👏</p>'],
]

/**
 * The id decides nearly everything. Post 11 takes talk[1] with the pier picture, was approved 55
 * hours ago and created an hour before that, so a higher id means an older post. The likes come
 * from consecutive ids between 11 and 50, far fewer than 40 of them, so nobody likes a post twice.
 * The fields are spread last and replace the defaults.
 */
function aDemoPost(id: number, campaignId: number, userId: number, fields: Partial<WorldPost> = {}): WorldPost {
  const random = seededRandom(id)
  const [message = '', subject] = talk[id % talk.length] ?? []
  return {
    id,
    campaignId,
    userId,
    message,
    path: subject ? pictureOf(subject).medium : null,
    moderationStatus: 'APPROVED',
    moderatorId: id % 3 ? 2 : null,
    approvedAt: inHours(-id * 5),
    createdAt: inHours(-id * 5 - 1),
    likedBy: Array.from({ length: random.between(0, 14) }, (_, index) => 11 + ((id + index) % 40)),
    followedBy: [userId],
    ...fields,
  }
}

const waiting: Partial<WorldPost> = { moderationStatus: 'WAITING', moderatorId: null, approvedAt: null, likedBy: [] }

/** Campaign 101 has a long forum, the demo account moderates that of campaign 103, and some others have a few posts. */
export function demoPosts(): WorldPost[] {
  // The position gives the id: campaign 101 has posts 1 to 28, campaign 103 has 29 to 32, and
  // campaign 106 has 33 and 34. A row added in the middle changes the id, text, likes and age of
  // all later posts, so new rows are least disruptive at the end.
  const fates: [campaignId: number, userId: number, fields?: Partial<WorldPost>][] = [
    [101, 1],
    ...Array.from({ length: 23 }, (_, index): [number, number] => [101, 11 + index]),
    [101, 1, waiting],
    [101, 12, waiting],
    [101, 13, { ...waiting, moderationStatus: 'REJECTED' }],
    [101, 14, { moderationStatus: 'DELETED' }],
    [103, 15],
    [103, 1],
    [103, 16, waiting],
    [103, 17, waiting],
    [106, 18],
    [106, 19],
  ]
  return fates.map(([campaignId, userId, fields], index) => aDemoPost(index + 1, campaignId, userId, fields))
}
