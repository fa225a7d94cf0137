import { recordsOf } from '@/api/read'
import type { CampaignRecord } from '@/campaigns/records'
import { inOrder } from '@/core/keyedQueue'
import { storage } from '@/platform/storage'
import { JsonStorage } from '@/session/PersistedStorage'
import { SeenStoriesStorage } from '@/session/UserDataStorage'

const changeList = <T>(key: string, change: (list: T[]) => T[]) =>
  inOrder(key, async () => {
    const stored = await JsonStorage.getData(key)
    await JsonStorage.setData(key, change(Array.isArray(stored) ? stored : []))
  })

/** What was searched last: the three tabs of the search screen, and a user's followers. */
export type ResearchKind = 'search-users' | 'search-campaigns' | 'search-tags' | 'followers'

interface Researched {
  id?: number | string | null
  /** Tells tags apart, which may have no id. */
  label?: string
}

const isSame = (a: Researched, b: Researched) => (a.id || b.id ? a.id === b.id : a.label === b.label)

const researchKey = (kind: ResearchKind) => `lastResearch-${kind}`

export const addToLastResearch = (kind: ResearchKind, item: Researched) =>
  changeList<Researched>(researchKey(kind), (list) =>
    [item, ...list.filter((other) => !isSame(other, item))].slice(0, 10),
  )

/** The list's JSON text, newest first. */
export const getLastResearchByKey = (kind: ResearchKind) => storage.getItem(researchKey(kind))

/** The queue of what is being sent, and what has failed on its way and waits for the user to try again. */
const uploadLists = ['uploadContents', 'failedUploads'] as const
type UploadList = (typeof uploadLists)[number]

export const getUploadContents = async <T extends object>(list: UploadList = 'uploadContents') =>
  recordsOf<T>(await JsonStorage.getData(list))

/**
 * Keeps an upload, so that it outlives the app; one per campaign. Resolves once the list is stored and never fails: the
 * upload itself goes on.
 */
export function updateUploadContents<T extends { campaign_id: number }>(
  entry: T,
  keep: boolean,
  list: UploadList = 'uploadContents',
) {
  const isSameUpload = (other: T) => other.campaign_id === entry.campaign_id
  return changeList<T>(list, (uploads) => {
    if (!keep) return uploads.filter((other) => !isSameUpload(other))
    return uploads.some(isSameUpload)
      ? uploads.map((other) => (isSameUpload(other) ? entry : other))
      : [...uploads, entry]
  }).catch(() => {})
}

export function forgetUploadContents() {
  for (const list of uploadLists) inOrder(list, () => storage.removeItem(list)).catch(() => {})
}

export const hasStories = (campaign?: Pick<CampaignRecord, 'stories'> | null) => !!campaign?.stories?.length

/** True once per campaign: what it asks of its entries is shown before anything else. */
export function takeFirstVisit({ id }: Pick<CampaignRecord, 'id'>) {
  const seen = SeenStoriesStorage.getData() ?? []
  if (seen.includes(id)) return false
  SeenStoriesStorage.setData([...seen, id]).catch(() => {}) // it may be shown again after a restart
  return true
}

/** True once per campaign with stories. */
export const shouldShowStories = (campaign: Pick<CampaignRecord, 'id' | 'stories'>) =>
  takeFirstVisit(campaign) && hasStories(campaign)

const OFFSET = 'notificationOffset'

/** How many messages to everybody this device has counted. To change it, read and write in one `inOrder` task. */
export const getNotificationOffset = () => storage.getItem(OFFSET)
export const setNotificationOffset = (offset: number) => storage.setItem(OFFSET, String(offset))
