interface RefreshWish {
  /** The scene is to reload when it is next entered. */
  value: boolean
  data: unknown
}
const noWish = (): RefreshWish => ({ value: false, data: null })

/** By scene key; the notification centre has an entry per category, and one for "All". */
export const refreshSceneAfterNotification = {
  dashboard: noWish(),
  chat: {} as Record<string, RefreshWish>,
  userProfile: noWish(),
  userCampaignsList: noWish(),
  userProfilePhotos: noWish(),
  userProfileVideos: noWish(),
  profileDetail: noWish(),
  campaignsList: noWish(),
  campaignsFeedList: noWish(),
  campaignDetails: noWish(),
}

type RefreshedScene = keyof typeof refreshSceneAfterNotification

/** Asks for a scene's reload, or takes the wish back. For "chat" `data` names the `category`. */
export function setRefreshOnEnterScene(scene: RefreshedScene, value: boolean, data: unknown = null) {
  if (scene !== 'chat') {
    refreshSceneAfterNotification[scene] = { value, data }
    return
  }
  const category = (data as { category?: number | string } | null)?.category
  if (category === undefined) return
  refreshSceneAfterNotification.chat[category] = { value, data }
  if (value) refreshSceneAfterNotification.chat.All = { value, data: { category: 'All' } }
}

/**
 * Null when nobody has asked for the scene's reload, else what came with the wish. Asked again, it answers null: whoever
 * takes the wish reloads. "chat" needs the category.
 */
export function takeRefresh(scene: Exclude<RefreshedScene, 'chat'>): { data: unknown } | null
export function takeRefresh(scene: 'chat', category: number | string): { data: unknown } | null
export function takeRefresh(scene: RefreshedScene, category: number | string = '') {
  const wish = scene === 'chat' ? refreshSceneAfterNotification.chat[category] : refreshSceneAfterNotification[scene]
  if (!wish?.value) return null
  wish.value = false
  return { data: wish.data }
}
