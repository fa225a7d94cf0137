import type { ActionSheetMenuOptions } from '@/components/overlays/ActionSheetMenu'
import type { CitySearchOptions } from '@/components/overlays/CitySearch'
import type { ImageFullScreenOptions } from '@/components/overlays/ImageFullScreen'
import { Message } from '@/components/overlays/Message'
import type { ModalCustomOptions } from '@/components/overlays/ModalCustom'
import type { ModalNoLongerDisplayOptions } from '@/components/overlays/ModalNoLongerDisplay'
import type { MultipleChoiceModalOptions } from '@/components/overlays/MultipleChoiceModal'
import type { TourOptions } from '@/components/overlays/Tour'
import type { CampaignPreviewParams, CampaignReadyParams } from '@/creation/records'
import type { MessageOptions } from '@/navigation/message'
import type { ModalRoute } from '@/navigation/SceneRoute'
import type { ReportPhotoParams } from '@/photos/report/ReportPhoto'
import type { BusinessAccountsParams } from '@/settings/social/SocialAccounts'

export interface ModalScenes {
  message: MessageOptions
  outMessage: MessageOptions
  appMessage: MessageOptions
  modalNoLongerDisplay: ModalNoLongerDisplayOptions
  multipleChoiceModal: MultipleChoiceModalOptions
  actionsheetmenu: ActionSheetMenuOptions
  modalCustom: ModalCustomOptions
  citySearch: CitySearchOptions
  imageFullScreen: ImageFullScreenOptions
  tour: TourOptions
  /** The networks that the user can sign in with. */
  modalauthentication: { social: string[] }
  reportPhoto: ReportPhotoParams
  socialAccounts: BusinessAccountsParams
  campaignPreview: CampaignPreviewParams
  campaignReady: CampaignReadyParams
}

/**
 * Overlays over the current screen. Opening or closing one neither enters nor leaves a scene, and isn't reported to
 * analytics.
 */
export const modalScenes: ModalRoute[] = [
  { key: 'message', component: Message }, // loaded at the start: it must also show that the network is gone
  {
    key: 'modalNoLongerDisplay',
    load: () => import('@/components/overlays/ModalNoLongerDisplay').then((m) => m.ModalNoLongerDisplay),
  },
  { key: 'reportPhoto', load: () => import('@/photos/report/ReportPhoto').then((m) => m.ReportPhoto) },
  { key: 'socialAccounts', load: () => import('@/settings/social/SocialAccounts').then((m) => m.SocialAccounts) },
  {
    key: 'multipleChoiceModal',
    load: () => import('@/components/overlays/MultipleChoiceModal').then((m) => m.MultipleChoiceModal),
  },
  {
    key: 'campaignPreview',
    load: () => import('@/creation/preview/CampaignPreview').then((m) => m.CampaignPreview),
  },
  { key: 'campaignReady', load: () => import('@/creation/CampaignReady').then((m) => m.CampaignReady) },
  {
    key: 'actionsheetmenu',
    load: () => import('@/components/overlays/ActionSheetMenu').then((m) => m.ActionSheetMenu),
  },
  { key: 'tour', isBlack: true, load: () => import('@/components/overlays/Tour').then((m) => m.Tour) },
  {
    key: 'modalauthentication',
    load: () => import('@/account/authentication/ModalAuthentication').then((m) => m.ModalAuthentication),
  },
  {
    key: 'imageFullScreen',
    isBlack: true,
    load: () => import('@/photos/PhotoFullScreen').then((m) => m.PhotoFullScreen),
  },
  { key: 'citySearch', load: () => import('@/components/overlays/CitySearch').then((m) => m.CitySearch) },
  { key: 'modalCustom', load: () => import('@/components/overlays/ModalCustom').then((m) => m.ModalCustom) },
  { key: 'outMessage', component: Message },
  { key: 'appMessage', component: Message },
]

export interface RootScenes {
  /** The service's data about the new terms. */
  tec: { tec?: unknown }
  /** Opens instead of the tabs. `credits`: the user's reward for a friend's code. */
  friendCodeLightbox: { credits?: number }
  /** The tabs. */
  main: undefined
}

/** Scenes that replace or cover the tabs as a whole: the updated terms and a friend's code after registering. */
export const rootScenes: ModalRoute[] = [
  { key: 'tec', load: () => import('@/account/Tec').then((m) => m.Tec) },
  { key: 'setFriendCode', load: () => import('@/invitations/SetFriendCode').then((m) => m.SetFriendCode) },
]
