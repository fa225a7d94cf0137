import { getLastSearches, type SearchKind } from '@/session/storedLists'

/** The results of this kind that the user opened in earlier searches. Empty if they can't be read. */
export async function readHints<Item>(kind: SearchKind, read: (rows: unknown) => Item[]): Promise<Item[]> {
  try {
    return read(JSON.parse((await getLastSearches(kind)) ?? '[]'))
  } catch {
    return []
  }
}
