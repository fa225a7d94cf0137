import type { SceneKey } from '@/navigation/SceneParams'
import { isScrolling } from '@/platform/scrolling'
import { modalScenes } from './modalScenes'
import { Routes } from './Routes'
import { fetchScreen } from './screens'

const rows = new Map([...Routes, ...modalScenes].map((row) => [row.key, row]))

/** What users open first, the likeliest first. */
const likelyNext: SceneKey[] = [
  'campaignDetails',
  'userProfile',
  'dashboard',
  'chat',
  'store',
  'searchView',
  'modalauthentication',
  'campaignFeedSection',
  'otherProfile',
  'actionsheetmenu',
]

const wait = (resolve: () => void) => setTimeout(resolve, 200)
// Safari has none.
const whenIdle = globalThis.requestIdleCallback ?? wait

async function quiet() {
  while (isScrolling()) await new Promise<void>(wait)
  await new Promise<unknown>((resolve) => whenIdle(resolve))
}

/** Fetches a scene's script before the scene is opened. Where that fails, it is fetched again with the scene. */
export async function fetchScene(key: SceneKey) {
  const row = rows.get(key)
  if (row) await fetchScreen(row).catch(() => {})
}

/** Fetches what is likely needed next, bit by bit while there is nothing else to do. */
export async function fetchLikelyScenes() {
  for (const key of likelyNext) {
    await quiet()
    await fetchScene(key)
  }
}
