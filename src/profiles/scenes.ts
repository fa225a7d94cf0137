import { Strings } from '@/core/Strings'
import type { SceneRoute } from '@/navigation/SceneRoute'
import { standardBar } from '@/navigation/standardBar'

export const profileScenes: SceneRoute[] = [
  { key: 'userProfile', isTab: true, iconName: 'profile' },
  { key: 'editProfile', ...standardBar, title: Strings.title_edit_profile, borderBottom: true },
  { key: 'profileCampaignsDetail', ...standardBar, hasShadowHeader: true, borderBottom: true },
  { key: 'profileDetail', ...standardBar, hasShadowHeader: true, borderBottom: true },
  { key: 'otherProfile', clone: true },
  { key: 'badgeSlider' },
  { key: 'profileFollowDetail' },
]
