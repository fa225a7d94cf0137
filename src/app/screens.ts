import type { ModalRoute, SceneRoute, Screen } from '@/navigation/SceneRoute'

type Row = SceneRoute | ModalRoute

const fetched = new Map<string, Screen>()

/** Null until the scene's script has loaded. */
export const screenOf = (row: Row): Screen | null => row.component ?? fetched.get(row.key) ?? null

export async function fetchScreen(row: Row) {
  const Screen = screenOf(row) ?? (await row.load?.())
  if (Screen) fetched.set(row.key, Screen)
  return Screen ?? null
}
