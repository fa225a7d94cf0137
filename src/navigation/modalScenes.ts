import type { ModalRoute } from './SceneRoute'

/** Overlays drawn over the current screen; entering or leaving one is neither reported nor told to screens. */
export const modalScenes: ModalRoute[] = [
  { key: 'message' },
  { key: 'modalNoLongerDisplay' },
  { key: 'reportPhoto' },
  { key: 'socialAccounts' },
  { key: 'multipleChoiceModal' },
  { key: 'campaignPreview' },
  { key: 'campaignReady' },
  { key: 'actionsheetmenu' },
  { key: 'tour' },
  { key: 'modalauthentication' },
  { key: 'imageFullScreen' },
  { key: 'citySearch' },
  { key: 'modalCustom' },
  { key: 'outMessage' },
]

/** Scenes that replace or cover the tabs as a whole: the updated terms and a friend's code after registering. */
export const rootScenes: ModalRoute[] = [{ key: 'tec' }, { key: 'setFriendCode' }]
