import { Strings } from '@/core/Strings'
import { Router } from '@/navigation/Router'
import type { SceneRoute } from '@/navigation/SceneRoute'
import { standardBar } from '@/navigation/standardBar'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'

export interface InvitationScenes {
  inviteFriend: undefined
  rankingInviteFriend: undefined
  invitedFriend: undefined
}

export const invitationScenes: SceneRoute[] = [
  {
    key: 'inviteFriend',
    ...standardBar,
    title: Strings.label_invite_friend,
    hasShadowHeader: true,
    rightAction: [{ icon: 'cup', action: () => Router.push('rankingInviteFriend') }],
    load: () => import('./InviteFriend').then((m) => m.InviteFriend),
  },
  {
    key: 'rankingInviteFriend',
    ...standardBar,
    title: Strings.title_ranking,
    colorNavbar: ['linkGradientStart', 'rejectedRuleGradientEnd'],
    titleCustomStyle: [FontStyle.text_medium_16, { color: Colors.white }],
    iconColor: 'white',
    load: () => import('./RankingInviteFriend').then((m) => m.RankingInviteFriend),
  },
  {
    key: 'invitedFriend',
    ...standardBar,
    title: Strings.label_invited,
    colorNavbar: ['gray7', 'gray7'],
    load: () => import('./InvitedFriend').then((m) => m.InvitedFriend),
  },
]
