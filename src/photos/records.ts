import type { PaginatedPage } from '@/api/Paginator'
import type { CampaignRecord } from '@/campaigns/records'
import type { CommentRecord } from '@/posts/records'
import type { UserRowRecord } from '@/profiles/records'

export interface BadgeRecord {
  picture: string
  title: string
  color: string
}

export interface PhotoRecord {
  id: number
  /** The author. */
  userId: number
  campaignId: number
  /** The user who created the campaign; null if no user did. */
  creatorCampaignId: number | null
  /** The caption. */
  message: string
  credits: number
  /** The service may send counts as strings. */
  likesCount: number | string
  hasLiked: boolean
  votesCount: number
  hasVoted: boolean
  commentsCount: number | string
  /** Hidden from all users except its author. */
  isHide: boolean
  isDelete: boolean
  hasReported: boolean
  /** The viewer has answered the report notice on this photo. */
  hasResponsed?: boolean
  creatorCampaignLike: boolean
  creatorCampaignUserPicture: string
  badges: BadgeRecord[]
  hasSocialBonus: boolean
  tags: { label: string }[]
  /** In pixels; only their ratio counts. */
  width: number | null
  height: number | null
  pictureSmall: string
  pictureMedium: string
  picture?: string
  videoUrl: string
  /** "YYYY-MM-DD HH:mm:ss" */
  approvalDate: string
  /** One of the `STATUS…` groups of AppConstants. */
  approvalStatus: number
  /** False when the photo's post wasn't found on its social network. */
  foundByScan?: boolean
  /** The text of a report notice that the viewer should answer; empty if there is none. */
  reportedMessage?: string
  /** Id of that notice. */
  usersReportedPhotoId: number
  /** Rank and points in the campaign's ranking. Only sent in the campaign's own lists. */
  challengeRanking?: number
  challengeStars?: number

  /** Height of the photo's card and its distance from the top of the list, written by `addHeightAndOffsetImageDTO`. */
  itemHeight?: number
  itemOffset?: number
  /** The additional height of the card while its caption is unfolded. */
  unfolded?: number
}

export interface PhotoAuthorRecord {
  id: number
  name: string
  picture: string
  level: number
  quality: number
  isQuelvor: boolean
  isFollowing: boolean
  isWaiting: boolean
  isBlocked: boolean
  isAppModerator: boolean
  firstname?: string
  lastname?: string
}

export interface PhotoItemRecord {
  photo: PhotoRecord
  /** Absent while the campaign's ranking is anonymous. */
  user?: PhotoAuthorRecord
  campaign: CampaignRecord
}

/** A challenge in which users can vote, now or soon. */
export interface ChallengeSliderItem extends Pick<CampaignRecord, 'stories' | 'rules' | 'hashtags'> {
  /** The campaign's id. */
  id: number
  title: string
  picture: string
  mediaType: 'photo' | 'video' | 'match'
  challengeVersion: 1 | 2
  /** "STEP_3_VOTE_RANDOM_PHOTO" while users can vote. */
  challengeStep: string
  canParticipate: boolean
  /** When it opens: "YYYY-MM-DD HH:mm:ss", in UTC. */
  openAt: string
  isFacebook?: boolean
  isInstagram?: boolean
  isTiktok?: boolean
}

/** The part of a photo that the viewer's taps change, shared by all screens. */
export type PhotoFooterRecord = Pick<
  PhotoRecord,
  | 'id'
  | 'hasLiked'
  | 'hasVoted'
  | 'likesCount'
  | 'hasReported'
  | 'isHide'
  | 'isDelete'
  | 'creatorCampaignLike'
  | 'creatorCampaignUserPicture'
  | 'commentsCount'
> & { hasResponsed: boolean }

/** An entry of a photo's menu, as the service sends it for this viewer. */
export interface PhotoButtonRecord {
  show: boolean
  buttonText: string
  /** A glyph of the icon font. */
  iconName: string
  iconColor?: string
  /** Ignored for the delete button. */
  isDisabled?: boolean
  /** Only for the report button: the viewer may not report now. It looks disabled but can be pressed. */
  isBannedForReport?: boolean
}

export type PhotoButtonsRecord = Record<
  'notificationsButton' | 'reportButton' | 'hideButton' | 'deleteButton',
  PhotoButtonRecord
>

export type LikersPage = { photo_like_users: PaginatedPage<UserRowRecord> }

export interface PhotoCommentsPage {
  photoComments: PaginatedPage<PhotoCommentRow>
  isHiddenPhoto: boolean
}
export type PhotoCommentRow = { data: { photoComment: CommentRecord } }

export interface ReportReply {
  /** False if an earlier report of the photo has already been reviewed. */
  isReportable?: boolean
  /** The photo was removed after that review. */
  isDelete?: boolean
}
