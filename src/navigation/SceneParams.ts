import type { AccountScenes } from '@/account/scenes'
import type { ModalScenes, RootScenes } from '@/app/modalScenes'
import type { SharedScenes } from '@/app/sharedScenes'
import type { CampaignDetailScenes } from '@/campaign-detail/scenes'
import type { CampaignScenes } from '@/campaigns/scenes'
import type { CreationScenes } from '@/creation/scenes'
import type { EconomyScenes } from '@/economy/scenes'
import type { ContentScenes } from '@/entries/scenes'
import type { InvitationScenes } from '@/invitations/scenes'
import type { NotificationScenes } from '@/notifications/scenes'
import type { PhotoScenes } from '@/photos/scenes'
import type { PostScenes } from '@/posts/scenes'
import type { ProfileScenes } from '@/profiles/scenes'
import type { SettingsScenes } from '@/settings/scenes'
import type { SocialScoreScenes } from '@/social-score/scenes'
import type { VotingScenes } from '@/voting/scenes'

/** The parameters of every scene, by its key; undefined for a scene without parameters. */
export interface SceneParams
  extends AccountScenes,
    CampaignDetailScenes,
    CampaignScenes,
    ContentScenes,
    CreationScenes,
    EconomyScenes,
    InvitationScenes,
    NotificationScenes,
    PhotoScenes,
    PostScenes,
    ProfileScenes,
    SettingsScenes,
    SocialScoreScenes,
    VotingScenes,
    SharedScenes,
    ModalScenes,
    RootScenes {}

export type SceneKey = keyof SceneParams

/** The parameters may be left out if all of them are optional. */
type ParamsArgument<Params> = Params extends undefined
  ? []
  : Partial<Params> extends Params
    ? [params?: Params]
    : [params: Params]

export type Open = <Key extends SceneKey>(key: Key, ...params: ParamsArgument<SceneParams[Key]>) => void
