/*
 * Invents the discussions under the demo photos and posts. Each subject gets its own thread, with
 * comments spread evenly between its publication and now, and all threads draw their ids from one
 * counter. Photos are handled before posts, so the ids of post comments follow those of photo
 * comments. Besides returning comments, it changes the given photos: the two with long threads get
 * a new commentsCount.
 */
import type { PhotoRecord } from '../../src/photos/records.ts'
import type { Account } from './accounts.ts'
import type { WorldPost } from './posts.ts'
import { seededRandom } from './random.ts'
import { asHtml } from './texts.ts'
import { dateTimeText } from './times.ts'

/** The photo or post that a comment belongs to. */
export interface Subject {
  kind: 'photo' | 'post'
  id: number
}

export interface WorldComment {
  id: number
  about: Subject
  userId: number
  /** HTML */
  message: string
  /** "YYYY-MM-DD HH:mm:ss" */
  createdAt: string
  likedBy: number[]
  reports: { userId: number; reason: string; createdAt: string }[]
}

const remarks = [
  'The light!',
  'I was there last week and saw nothing of this.',
  'Where is this?',
  'How long did you wait for it?',
  'You got me. I looked twice.',
  'Which lens?',
  'My favourite so far.',
  'This would make a great postcard, and I would write to everybody I know.',
  'Up since five, were you?',
  'Now I want to go outside.',
  'Crop a little on the left?',
  'No, leave it exactly as it is.',
  '😍',
  'More of these, please',
]

const answers = [
  'thank you!',
  'ask me again on Monday',
  'same here',
  'just a phone, really',
  'ten minutes from the station',
]

/**
 * Takes the subject first so that the result fits straight into filter. Both parts are compared
 * because photo 1 and post 1 are different subjects.
 */
export const isAbout =
  ({ kind, id }: Subject) =>
  ({ about }: Pick<WorldComment, 'about'>) =>
    about.kind === kind && about.id === id

/** Creates `count` comments, oldest first. */
function thread(about: Subject, count: number, since: string, accounts: Account[], firstId: number): WorldComment[] {
  // One generator for each thread, so its draws don't depend on the length of other threads. An
  // extra draw in the loop would shift all later ones.
  const random = seededRandom(about.id)
  const people = accounts.filter(({ id }) => id > 10 && id < 51)
  const start = new Date(since).getTime()
  // Dividing by count + 1 leaves a gap at both ends: three comments in four hours come after one,
  // two and three hours, and none falls on the present moment.
  const pause = (Date.now() - start) / (count + 1)
  let last: Account | undefined
  return Array.from({ length: count }, (_, index) => {
    const author = random.oneOf(people)
    // Every third comment (index 2, 5, 8) answers the previous author, unless that is the same
    // person. It must be worked out before `last` is overwritten.
    const answered = index % 3 === 2 && last !== author ? last : undefined
    last = author
    const text = answered ? `@${answered.name} ${random.oneOf(answers)}` : random.oneOf(remarks)
    // For the likes, a draw below zero counts as none. Without Math.max, slice(0, -6) would return
    // everybody but the last six people.
    return {
      id: firstId + index,
      about,
      userId: author.id,
      message: asHtml(text, JSON.stringify(answered ? [{ name: `@${answered.name}` }] : [])),
      createdAt: dateTimeText(new Date(start + (index + 1) * pause)),
      likedBy: people.slice(0, Math.max(0, random.between(-6, 9))).map(({ id }) => id),
      reports: [],
    }
  })
}

/**
 * Must stay above 20, because messages.ts links to the comment at index 20 of such a thread.
 */
const LONG_THREAD = 64

/** The demo account's latest photo, its latest video and its post in campaign 101 have many comments. */
export function demoComments(accounts: Account[], photos: PhotoRecord[], posts: WorldPost[]): WorldComment[] {
  const own = photos.filter(({ userId, approvalStatus }) => userId === 1 && approvalStatus === 1)
  // find takes the first match, so the photos have to come newest first.
  const discussed = [own.find(({ videoUrl }) => !videoUrl), own.find(({ videoUrl }) => videoUrl)]
  let id = 1
  const talk = (about: Subject, count: number, since: string) => {
    // Reserves the ids before they are used: after counts of 64 and 3, the threads own 1 to 64 and
    // 65 to 67, and the next starts at 68.
    id += count
    return thread(about, count, since, accounts, id - count)
  }
  const ofPhotos = photos.flatMap((photo) => {
    if (discussed.includes(photo)) photo.commentsCount = LONG_THREAD
    return talk({ kind: 'photo', id: photo.id }, Number(photo.commentsCount), photo.approvalDate)
  })
  // Apart from post 1, the length is the id modulo 8: post 13 gets five comments and post 16 none.
  const ofPosts = posts
    .filter(({ moderationStatus }) => moderationStatus === 'APPROVED')
    .flatMap((post) => talk({ kind: 'post', id: post.id }, post.id === 1 ? LONG_THREAD : post.id % 8, post.createdAt))
  // One comment in each forum has been reported.
  const forums = new Set<number>()
  // The first comment met in a forum is the reported one; a forum without comments has no report.
  for (const comment of ofPosts) {
    const forum = posts.find((post) => post.id === comment.about.id)?.campaignId ?? 0
    if (forums.has(forum)) continue
    forums.add(forum)
    comment.reports = [17, 23].map((userId) => ({ userId, reason: 'spam', createdAt: comment.createdAt }))
  }
  return [...ofPhotos, ...ofPosts]
}
