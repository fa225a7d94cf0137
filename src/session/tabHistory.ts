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
  }).catch(() => {}) // the back key then walks through older tabs

/** Starts the history anew. */
export const setFirstStackKey = (key = 'campaignsList') => change(() => [key])

/** Notes a visit to a tab. */
export const putSceneInStack = (key: string) => change((keys) => [...keys.filter((visited) => visited !== key), key])

/** The back key on a tab: to the tab visited before, or out of the app. */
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
