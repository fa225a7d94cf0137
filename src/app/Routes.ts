import { accountScenes } from '@/account/scenes'
import { campaignDetailScenes } from '@/campaign-detail/scenes'
import { campaignScenes } from '@/campaigns/scenes'
import { creationScenes } from '@/creation/scenes'
import { economyScenes } from '@/economy/scenes'
import { contentScenes } from '@/entries/scenes'
import { invitationScenes } from '@/invitations/scenes'
import type { SceneRoute } from '@/navigation/SceneRoute'
import { notificationScenes } from '@/notifications/scenes'
import { photoScenes } from '@/photos/scenes'
import { postScenes } from '@/posts/scenes'
import { profileScenes } from '@/profiles/scenes'
import { settingsScenes } from '@/settings/scenes'
import { socialScoreScenes } from '@/social-score/scenes'
import { votingScenes } from '@/voting/scenes'
import { sharedScenes } from './sharedScenes'

const tabOrder = ['dashboard', 'chat', 'campaignsList', 'store', 'userProfile']

const rows: SceneRoute[] = [
  ...sharedScenes,
  ...campaignScenes,
  ...campaignDetailScenes,
  ...accountScenes,
  ...contentScenes,
  ...photoScenes,
  ...votingScenes,
  ...profileScenes,
  ...notificationScenes,
  ...economyScenes,
  ...socialScoreScenes,
  ...postScenes,
  ...creationScenes,
  ...settingsScenes,
  ...invitationScenes,
]

/** The app's tabs, in the order of the tab bar, and its stacked scenes. */
export const Routes: SceneRoute[] = [
  ...rows.filter((row) => row.isTab).sort((a, b) => tabOrder.indexOf(a.key) - tabOrder.indexOf(b.key)),
  ...rows.filter((row) => !row.isTab),
]

export const getScenes = (isTab: boolean) => Routes.filter((row) => !!row.isTab === isTab)

export const getFirstTabbedScene = () => Routes.find((row) => row.isTab && row.initial)?.key ?? null
