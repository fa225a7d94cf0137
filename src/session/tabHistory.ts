import { inOrder } from '@/core/inOrder'
import { openNamedScene } from '@/navigation/Router'
import { hostApp } from '@/platform/hostApp'
import { JsonStorage } from '@/session/PersistedStorage'

const STACK_KEYS = 'stackKeys'

/** Changes the stored list of visited tabs: oldest first, each once. */
const change = (next: (keys: string[]) => string[]) =>
  inOrder(STACK_KEYS, async () => {
    const stored = await JsonStorage.getData(STACK_KEYS)
    await JsonStorage.setData(STACK_KEYS, next(Array.isArray(stored) ? stored : []))
  }).catch(() => {}) // if this fails, the back key goes through the old list

/** Replaces the history by this one tab. */
export const setFirstStackKey = (key = 'campaignsList') => change(() => [key])

/** Adds a visited tab. */
export const putSceneInStack = (key: string) => change((keys) => [...keys.filter((visited) => visited !== key), key])

/** For the back key on a tab: opens the tab visited before, or leaves the app. */
export const goToPrevStackKey = () =>
  change((keys) => {
    const previous = keys.at(-2)
    if (previous === undefined) {
      hostApp.exit()
      return keys
    }
    openNamedScene(previous, undefined, 'jump')
    return keys.slice(0, -1)
  })
