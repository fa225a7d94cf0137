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
  /** Who created the campaign; null for a campaign that no user created. */
  creatorCampaignId: number | null
  /** The caption. */
  message: string
  credits: number
  /** Counts may arrive as numeric texts. */
  likesCount: number | string
  hasLiked: boolean
  votesCount: number
  hasVoted: boolean
  commentsCount: number | string
  /** Hidden from every user but its author. */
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
  /** A report notice that the viewer is to answer; empty without one. */
  reportedMessage?: string
  /** Id of that notice. */
  usersReportedPhotoId: number
  /** Place in its campaign's ranking, and the points that led there. Only a campaign's own photos carry them. */
  challengeRanking?: number
  challengeStars?: number

  /** Height of the photo's card and its distance from the top of the list, written by `addHeightAndOffsetImageDTO`. */
  itemHeight?: number
  itemOffset?: number
  /** By how much its unfolded caption makes the card higher. */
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

/** A challenge whose entries are voted, or soon will be. */
export interface ChallengeSliderItem extends Pick<CampaignRecord, 'stories' | 'rules' | 'hashtags'> {
  /** The campaign's. */
  id: number
  title: string
  picture: string
  mediaType: 'photo' | 'video' | 'match'
  challengeVersion: 1 | 2
  /** "STEP_3_VOTE_RANDOM_PHOTO" while the votes run. */
  challengeStep: string
  canParticipate: boolean
  /** When it opens: "YYYY-MM-DD HH:mm:ss", in UTC. */
  openAt: string
  isFacebook?: boolean
  isInstagram?: boolean
  isTiktok?: boolean
}

/** What the viewer's taps change of a photo, the same on every screen that shows it. */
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

/** An entry of a photo's menu, written by the service for this viewer. */
export interface PhotoButtonRecord {
  show: boolean
  buttonText: string
  /** A glyph of the icon font. */
  iconName: string
  iconColor?: string
  /** Not read for deleting. */
  isDisabled?: boolean
  /** The viewer may not report just now: greyed, but still to be pressed. Only for reporting. */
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
  /** False when the photo has been reported and looked at before. */
  isReportable?: boolean
  /** It was removed then. */
  isDelete?: boolean
}
