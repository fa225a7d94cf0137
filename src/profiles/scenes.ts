import { Strings } from '@/core/Strings'
import type { SceneRoute } from '@/navigation/SceneRoute'
import { standardBar } from '@/navigation/standardBar'
import type { PickedMedia } from '@/platform/mediaPicker.types'
import type { TrophyRecord } from './records'

export interface ProfileScenes {
  userProfile: undefined
  otherProfile: { id: number }
  /** `onBack` runs when the editor is left. */
  editProfile: { title?: string; onBack?: () => void }
  /** `onCropped` gets the address of a new file, and must see to its deletion. */
  pictureCropper: { picture: PickedMedia; onCropped: (uri: string) => void }
  profileCampaignsDetail: {
    headerData: string | number
    title: string
    detailType: 'stars' | 'quality'
    /** Absent for the user's own profile. */
    userId?: number
    ownProfile: boolean
    username: string
  }
  profileDetail: {
    title: string
    level: number
    nextLevel: number
    campaignsCount: number
    /** How many completed campaigns in a month lead to the next level. */
    toNextLevel: number
    trophies: TrophyRecord[]
    /** Absent for the user's own profile. */
    userId?: number
    ownProfile: boolean
  }
  badgeSlider: { badges: TrophyRecord[] }
  profileFollowDetail: {
    title: string
    detailType: 'followers' | 'followed'
    userId?: number
    followersCount?: number | string
    followedCount?: number | string
  }
}

export const profileScenes: SceneRoute[] = [
  {
    key: 'userProfile',
    isTab: true,
    iconName: 'profile',
    load: () => import('./profile/UserProfile').then((m) => m.UserProfile),
  },
  {
    key: 'editProfile',
    ...standardBar,
    title: Strings.title_edit_profile,
    borderBottom: true,
    hidesUploads: true,
    load: () => import('./edit/EditProfile').then((m) => m.EditProfile),
  },
  {
    key: 'pictureCropper',
    isBlack: true,
    hidesUploads: true,
    swipeBack: false, // a swipe moves the frame
    load: () => import('./edit/PictureCropper').then((m) => m.PictureCropper),
  },
  {
    key: 'profileCampaignsDetail',
    ...standardBar,
    hasShadowHeader: true,
    borderBottom: true,
    load: () => import('./detail/ProfileCampaignsDetail').then((m) => m.ProfileCampaignsDetail),
  },
  {
    key: 'profileDetail',
    ...standardBar,
    hasShadowHeader: true,
    borderBottom: true,
    load: () => import('./detail/ProfileDetail').then((m) => m.ProfileDetail),
  },
  {
    key: 'otherProfile',
    clone: true,
    load: () => import('./profile/UserProfile').then((m) => m.UserProfile),
  },
  {
    key: 'badgeSlider',
    swipeBack: false, // a swipe turns the page
    load: () => import('./BadgeSlider').then((m) => m.BadgeSlider),
  },
  {
    key: 'profileFollowDetail',
    load: () => import('./detail/ProfileFollowDetail').then((m) => m.ProfileFollowDetail),
  },
]
