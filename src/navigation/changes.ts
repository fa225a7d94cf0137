import { useEffect, useEffectEvent } from 'react'
import { Signal } from '@/platform/signal'
import type { SceneProps } from './SceneRoute'
import { useSceneEvent } from './useSceneEvent'

/** What screens have loaded, and what happens elsewhere makes old. */
export type Content =
  /** The explore tab. */
  | 'campaignsList'
  /** A list of all campaigns of one of its rows. */
  | 'campaignsFeedList'
  /** The challenges above the wall. */
  | 'dashboard'
  /** Whichever campaign's detail is entered next. */
  | 'campaignDetails'
  | `campaignDetails/${number}`
  /** The whole own profile. */
  | 'userProfile'
  /** Of it what its header tells. */
  | 'userInfo'
  | 'userCampaignsList'
  | 'userProfilePhotos'
  | 'userProfileVideos'
  /** A user's level and trophies. */
  | 'profileDetail'
  /** The notification centre looks at what was told of its categories. */
  | 'chat'
  | `chat/${number | 'All'}`
  /** The account's own data and its social networks. */
  | 'settings'

const marked = new Set<Content>()
const atOnce = new Signal<Content>()

/**
 * Says that something has changed. What shows it loads again when its scene is entered next, also one that isn't there
 * yet; or "now", also below another scene.
 */
export function notifyChange(content: Content, when: 'onEntry' | 'now' = 'onEntry') {
  if (when === 'now') atOnce.emit(content)
  else marked.add(content)
}

/** Whether it has changed since it was last asked for: whoever asks loads it again. */
export const consumeChange = (content: Content) => marked.delete(content)

/** Calls back when something is to be loaded again now, until the returned function is called. */
export const whenChanged = (content: Content, handler: () => void) =>
  atOnce.subscribe((changed) => {
    if (changed === content) handler()
  })

/**
 * Loads again what has changed. As long as `content` is false there is nothing to load again, and what is told waits for
 * a later entry.
 */
export function useReload(scene: SceneProps['scene'], content: Content | false, reload: () => void) {
  const handle = useEffectEvent(reload)
  useSceneEvent(scene, 'onEnter', () => {
    if (content && consumeChange(content)) reload()
  })
  useEffect(() => (content ? whenChanged(content, () => handle()) : undefined), [content])
}
