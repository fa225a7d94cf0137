import { getLastResearchByKey, type ResearchKind } from '@/session/storedLists'

/** What was opened from earlier searches of this kind; nothing when it can't be read. */
export async function readHints<Item>(kind: ResearchKind): Promise<Item[]> {
  try {
    const hints: unknown = JSON.parse((await getLastResearchByKey(kind)) ?? '[]')
    return Array.isArray(hints) ? hints : []
  } catch {
    return []
  }
}
