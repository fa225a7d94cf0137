import { Message } from '@/components/overlays/Message'
import type { ModalRoute } from './SceneRoute'

/** Overlays drawn over the current screen; entering or leaving one is neither reported nor told to screens. */
export const modalScenes: ModalRoute[] = [
  { key: 'message', component: Message }, // there from the start: it also tells that the network is gone
  {
    key: 'modalNoLongerDisplay',
    load: () => import('@/components/overlays/ModalNoLongerDisplay').then((m) => m.ModalNoLongerDisplay),
  },
  { key: 'reportPhoto' },
  { key: 'socialAccounts' },
  {
    key: 'multipleChoiceModal',
    load: () => import('@/components/overlays/MultipleChoiceModal').then((m) => m.MultipleChoiceModal),
  },
  { key: 'campaignPreview' },
  { key: 'campaignReady' },
  {
    key: 'actionsheetmenu',
    load: () => import('@/components/overlays/ActionSheetMenu').then((m) => m.ActionSheetMenu),
  },
  { key: 'tour', load: () => import('@/components/overlays/Tour').then((m) => m.Tour) },
  {
    key: 'modalauthentication',
    load: () => import('@/account/authentication/ModalAuthentication').then((m) => m.ModalAuthentication),
  },
  {
    key: 'imageFullScreen',
    load: () => import('@/components/overlays/ImageFullScreen').then((m) => m.ImageFullScreen),
  },
  { key: 'citySearch', load: () => import('@/components/overlays/CitySearch').then((m) => m.CitySearch) },
  { key: 'modalCustom', load: () => import('@/components/overlays/ModalCustom').then((m) => m.ModalCustom) },
  { key: 'outMessage', component: Message },
]

/** Scenes that replace or cover the tabs as a whole: the updated terms and a friend's code after registering. */
export const rootScenes: ModalRoute[] = [
  { key: 'tec', load: () => import('@/account/Tec').then((m) => m.Tec) },
  { key: 'setFriendCode' },
]
