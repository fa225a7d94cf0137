import { getLastSearches, type SearchKind } from '@/session/storedLists'

/** What was opened from earlier searches of this kind; nothing when it can't be read. */
export async function readHints<Item>(kind: SearchKind, read: (rows: unknown) => Item[]): Promise<Item[]> {
  try {
    return read(JSON.parse((await getLastSearches(kind)) ?? '[]'))
  } catch {
    return []
  }
}
