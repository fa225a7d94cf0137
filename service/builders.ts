// Build records as the service sends them, for the demo world and for tests. Pass only the fields that matter.
import type { PaginatedPage } from '../src/api/Paginator.ts'
import type { CampaignRecord } from '../src/campaigns/records.ts'
import type { PhotoAuthorRecord, PhotoRecord } from '../src/photos/records.ts'
import type { CommentRecord, PostRecord } from '../src/posts/records.ts'
import { avatar, pictureOf } from './world/pictures.ts'
import { inHours } from './world/times.ts'

/** New ids are higher than those of the demo world. */
let lastId = 900_000

/** A campaign with a `code` is secret: users find it only after they have entered the code. */
export type WorldCampaign = CampaignRecord & Required<Pick<CampaignRecord, 'owner' | 'tags' | 'picture'>>

/** An open photo campaign of the app itself. */
export function aCampaign(fields: Partial<WorldCampaign> = {}): WorldCampaign {
  const cover = pictureOf('sunrise')
  const id = fields.id ?? ++lastId
  return {
    id,
    title: `Campaign ${id}`,
    description: '<p>Show us what you see.</p>',
    detailTitle: 'The best of the campaign',
    detailSubtitle: 'The photos with the most stars lead the way.',
    detailPicture: cover.medium,
    picture: cover.small,
    tags: [],
    hashtags: [],
    stories: [],
    rules: [
      { text: 'Take the photo yourself', isPositive: true },
      { text: 'Natural light, real colours', isPositive: true },
      { text: 'Add frames, texts or logos', isPositive: false },
    ],
    typology: { name: 'Community', colors: ['#7F7FD5', '#91EAE4'], icon: 'campaign-line' },
    owner: { id: 51, name: 'Quelvor', picture: avatar('camera'), level: 3, isBrand: true },
    status: 'active',
    mediaType: 'photo',
    isSearchable: true,
    salable: false,
    timeout: 60000,
    isQuelvor: true,
    isOnlyQuelvor: true,
    availableAt: inHours(-48),
    participationEndAt: null,
    enableRankingAt: null,
    endAt: inHours(24 * 9),
    hasStartedRanking: false,
    hasStartedRandomRanking: false,
    credits: 0,
    likesCount: 0,
    votesCount: null,
    contentsCount: 0,
    completionPercentage: null,
    countNewPosts: 0,
    upgrades: [],
    userUpgrades: [],
    participation: { canParticipate: true },
    lastPhotoInfo: null,
    graphicControls: { showDetailsPhotoButton: true, showJoinForumButton: true, socialInfoBoxes: [] },
    ...fields,
  }
}

/** A published photo that the viewer has neither liked nor voted. */
export function aPhoto(fields: Partial<PhotoRecord> = {}): PhotoRecord {
  const picture = pictureOf('forest')
  return {
    id: fields.id ?? ++lastId,
    userId: 11,
    campaignId: 101,
    creatorCampaignId: null,
    message: '',
    credits: 0,
    likesCount: 0,
    hasLiked: false,
    votesCount: 0,
    hasVoted: false,
    commentsCount: 0,
    isHide: false,
    isDelete: false,
    hasReported: false,
    hasResponsed: false,
    creatorCampaignLike: false,
    creatorCampaignUserPicture: '',
    badges: [],
    hasSocialBonus: false,
    tags: [],
    width: picture.width,
    height: picture.height,
    pictureSmall: picture.small,
    pictureMedium: picture.medium,
    picture: picture.medium,
    videoUrl: '',
    approvalDate: inHours(-24),
    approvalStatus: 1,
    foundByScan: true,
    usersReportedPhotoId: 0,
    ...fields,
  }
}

/** A photo's author, whom the viewer doesn't follow. */
export function aUser(fields: Partial<PhotoAuthorRecord> = {}): PhotoAuthorRecord {
  const id = fields.id ?? ++lastId
  return {
    id,
    name: `user${id}`,
    picture: avatar('panda'),
    level: 0,
    quality: 3,
    isQuelvor: false,
    isFollowing: false,
    isWaiting: false,
    isBlocked: false,
    isAppModerator: false,
    ...fields,
  }
}

/** A published post that the viewer neither likes nor moderates. */
export function aPost(fields: Partial<PostRecord> = {}): PostRecord {
  const id = fields.id ?? ++lastId
  return {
    id,
    campaignId: 101,
    user: aUser(),
    message: `<p>Post ${id}</p>`,
    path: null,
    moderationStatus: 'APPROVED',
    moderatorName: null,
    moderatorPicture: null,
    isAppModerator: false,
    liked: false,
    likesCount: 0,
    commentsCount: 0,
    approvedAt: inHours(-24),
    createdAt: inHours(-25),
    ...fields,
  }
}

/** A comment on a post, by somebody else. */
export function aComment(fields: Partial<CommentRecord> = {}): CommentRecord {
  const id = fields.id ?? ++lastId
  return {
    id,
    campaignPostId: 1,
    campaignId: 101,
    user: aUser(),
    message: `<p>Comment ${id}</p>`,
    createdAt: inHours(-2),
    liked: false,
    likesCount: 0,
    canDelete: false,
    isReportable: true,
    ...fields,
  }
}

/** The only page of a list. With `{ next_page_url: 'more' }` the app expects more pages. */
export const aPage = <Item>(data: Item[], fields: Partial<PaginatedPage<Item>> = {}): PaginatedPage<Item> => ({
  current_page: 1,
  next_page_url: null,
  data,
  ...fields,
})
