import type { SceneKey } from '@/navigation/SceneParams'
import { isScrolling } from '@/platform/scrolling'
import { modalScenes } from './modalScenes'
import { Routes } from './Routes'
import { fetchScreen } from './screens'

const rows = new Map([...Routes, ...modalScenes].map((row) => [row.key, row]))

/** The scenes that users open first, the likeliest at the top. */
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
// Safari has no `requestIdleCallback`.
const whenIdle = globalThis.requestIdleCallback ?? wait

async function untilIdle() {
  while (isScrolling()) await new Promise<void>(wait)
  await new Promise<unknown>((resolve) => whenIdle(resolve))
}

/** Loads a scene's script before the scene is opened. If that fails, opening the scene loads it again. */
export async function fetchScene(key: SceneKey) {
  const row = rows.get(key)
  if (row) await fetchScreen(row).catch(() => {})
}

/** Loads the scripts of the likely scenes one after another, while the app is idle. */
export async function fetchLikelyScenes() {
  for (const key of likelyNext) {
    await untilIdle()
    await fetchScene(key)
  }
}
