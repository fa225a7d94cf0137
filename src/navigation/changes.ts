import { useEffect, useEffectEvent } from 'react'
import { Signal } from '@/platform/signal'
import type { SceneProps } from './SceneRoute'
import { useSceneEvent } from './useSceneEvent'

/** Content that screens have loaded, and that changes elsewhere can make outdated. */
export type Content =
  /** The explore tab. */
  | 'campaignsList'
  /** The list of all campaigns of one row in the explore tab. */
  | 'campaignsFeedList'
  /** The challenges above the wall. */
  | 'dashboard'
  /** The next campaign detail that is entered, whatever its campaign. */
  | 'campaignDetails'
  | `campaignDetails/${number}`
  /** The signed-in user's whole profile. */
  | 'userProfile'
  /** Only the header of that profile. */
  | 'userInfo'
  | 'userCampaignsList'
  | 'userProfilePhotos'
  | 'userProfileVideos'
  /** A user's level and trophies. */
  | 'profileDetail'
  /** The notification centre: checks which of its categories (`chat/…`) have changed. */
  | 'chat'
  | `chat/${number | 'All'}`
  /** The account's data and its social networks. */
  | 'settings'

const marked = new Set<Content>()
const atOnce = new Signal<Content>()

/**
 * Screens that show this content reload when they are next entered, even if they are not open yet. With "now" they
 * reload at once, even below another scene.
 */
export function notifyChange(content: Content, when: 'onEntry' | 'now' = 'onEntry') {
  if (when === 'now') atOnce.emit(content)
  else marked.add(content)
}

/** Returns whether the content has changed, and forgets the change: the caller must load the content again. */
export const consumeChange = (content: Content) => marked.delete(content)

/** Calls back on `notifyChange(content, 'now')`, until the returned function is called. */
export const whenChanged = (content: Content, handler: () => void) =>
  atOnce.subscribe((changed) => {
    if (changed === content) handler()
  })

/**
 * Calls `reload` when the content has changed. Pass false while nothing has loaded yet: the change then waits for a
 * later entry.
 */
export function useReload(scene: SceneProps['scene'], content: Content | false, reload: () => void) {
  const handle = useEffectEvent(reload)
  useSceneEvent(scene, 'onEnter', () => {
    if (content && consumeChange(content)) reload()
  })
  useEffect(() => (content ? whenChanged(content, () => handle()) : undefined), [content])
}
