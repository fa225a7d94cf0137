import { recordsOf } from '@/api/read'
import type { CampaignRecord } from '@/campaigns/records'
import { inOrder } from '@/core/inOrder'
import { storage } from '@/platform/storage'
import { uploadFiles } from '@/platform/uploadFiles'
import { JsonStorage } from '@/session/PersistedStorage'
import { SeenStoriesStorage, UserDataStorage } from '@/session/UserDataStorage'

/** Fails when the list can't be read, and leaves it as it is. */
async function changeList<T extends object>(key: string, change: (list: T[]) => T[]) {
  const list = recordsOf<T>(await JsonStorage.read(key))
  const next = change(list)
  if (JSON.stringify(next) !== JSON.stringify(list)) await JsonStorage.setData(key, next)
}

/** What was searched last: the three tabs of the search screen, and a user's followers. */
export type SearchKind = 'search-users' | 'search-campaigns' | 'search-tags' | 'followers'

interface Searched {
  id?: number | string | null
  /** Tells tags apart, which may have no id. */
  label?: string
}

const isSame = (a: Searched, b: Searched) => (a.id || b.id ? a.id === b.id : a.label === b.label)

const searchesKey = (kind: SearchKind) => `lastResearch-${kind}`

export const addToLastSearches = (kind: SearchKind, item: Searched) =>
  inOrder(searchesKey(kind), () =>
    changeList<Searched>(searchesKey(kind), (list) =>
      [item, ...list.filter((other) => !isSame(other, item))].slice(0, 10),
    ),
  )

/** The list's JSON text, newest first. */
export const getLastSearches = (kind: SearchKind) => storage.getItem(searchesKey(kind))

/** The queue of what is being sent, and what has failed on its way and waits for the user to try again. */
const uploadLists = ['uploadContents', 'failedUploads'] as const
type UploadList = (typeof uploadLists)[number]
const UNSAVED = 'unsavedCampaigns'
// The session record, too: who can't sign in again can't send what waits.
storage.reserveFor([...uploadLists, UNSAVED, UserDataStorage.storageKey])

interface StoredUpload {
  /** Each upload has a file of its own, and is known by it. */
  photo: string
  /** Whose it is. It outlives the end of his session, and is nobody else's to see or to send. */
  userId?: number | null
}

/** Of a file that goes with the app there is nothing to store. */
const isLasting = ({ photo }: StoredUpload) => uploadFiles.isLasting(photo)

/** What has failed with such a file. It waits for its user as long as the app is open. */
let failedUntilClosed: StoredUpload[] = []

/** Both lists change in one order: an upload moves from one to the other, and is never in neither. */
const inUploadOrder = <T>(task: () => Promise<T>) => inOrder('uploads', task)

/** Those of all users. Fails when they can't be read. */
export const getUploadContents = <T extends StoredUpload>() =>
  inUploadOrder(async () => {
    const [queue, failed] = await Promise.all(uploadLists.map(JsonStorage.read))
    const failedHere = failedUntilClosed as T[]
    return {
      queue: recordsOf<T>(queue).filter(isLasting),
      failed: [...recordsOf<T>(failed).filter(isLasting), ...failedHere],
    }
  })

/**
 * Keeps an upload in one of the lists, so that it outlives the app. Resolves with whether it does, and never fails: the
 * upload itself goes on.
 */
export function updateUploadContents<T extends StoredUpload>(
  entry: T,
  keep: boolean,
  list: UploadList = 'uploadContents',
) {
  const withoutIt = (uploads: T[]) => uploads.filter(({ photo }) => photo !== entry.photo)
  const isKept = keep && isLasting(entry)
  return inUploadOrder(async () => {
    failedUntilClosed = withoutIt(failedUntilClosed as T[])
    if (keep && !isKept && list === 'failedUploads') failedUntilClosed.push(entry)
    await changeList<T>(list, (uploads) => (isKept ? [...withoutIt(uploads), entry] : withoutIt(uploads)))
    // Only now: what couldn't be stored anew stays where it was.
    if (keep) for (const other of uploadLists) if (other !== list) await changeList(other, withoutIt)
    return isKept
  }).catch(() => false)
}

const changeUploads = (change: (uploads: StoredUpload[]) => StoredUpload[]) =>
  inUploadOrder(async () => {
    failedUntilClosed = change(failedUntilClosed)
    for (const list of uploadLists) await changeList(list, change)
  }).catch(() => {})

/** Of one user, or of all. */
export const forgetUploadContents = (user?: Pick<StoredUpload, 'userId'>) =>
  changeUploads((uploads) => (user ? uploads.filter(({ userId }) => userId !== user.userId) : []))

/** Earlier versions didn't store whose an upload is, and kept none after a sign-out: they are the last user's. */
export const claimUploadContents = (userId: number) =>
  changeUploads((uploads) => uploads.map((upload) => ({ userId, ...upload })))

/** What a user was saving when the session ended, for when he is back; only the last of each user. */
interface UnsavedCampaign {
  userId: number | null
  /** Kept with `uploadFiles`. */
  files: string[]
}

export const keepUnsavedCampaign = <T extends UnsavedCampaign>(unsaved: T) =>
  inOrder(UNSAVED, () =>
    changeList<T>(UNSAVED, (all) => [...all.filter(({ userId }) => userId !== unsaved.userId), unsaved]),
  )

/** From then on it is the caller's alone. */
export async function takeUnsavedCampaign<T extends object>(user: number | null) {
  let taken: (T & UnsavedCampaign) | undefined
  await inOrder(UNSAVED, () =>
    changeList<T & UnsavedCampaign>(UNSAVED, (all) => {
      taken = all.find(({ userId }) => userId === user)
      return all.filter((other) => other !== taken)
    }),
  )
  return taken
}

/** The kept files of all that waits for its user. Fails when the lists can't be read. */
export async function getWaitingFiles() {
  const { queue, failed } = await getUploadContents()
  const unsaved = await inOrder(UNSAVED, async () => recordsOf<UnsavedCampaign>(await JsonStorage.read(UNSAVED)))
  return [...[...queue, ...failed].map(({ photo }) => photo), ...unsaved.flatMap(({ files }) => files)]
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

const BRANCH_CAMPAIGN = 'branchCampaign'

async function readBranchCampaigns(): Promise<object[]> {
  const stored = (await JsonStorage.getData(BRANCH_CAMPAIGN)) as { branchNew?: unknown } | null
  return Array.isArray(stored?.branchNew) ? stored.branchNew : []
}

/** The campaign links that the service hasn't been told of. */
export const branchCampaigns = () => inOrder(BRANCH_CAMPAIGN, readBranchCampaigns)

export const addBranchCampaign = (link: object) =>
  inOrder(BRANCH_CAMPAIGN, async () =>
    JsonStorage.setData(BRANCH_CAMPAIGN, { branchNew: [...(await readBranchCampaigns()), link] }),
  )

/** Once the service has been told of them. */
export const clearBranchCampaigns = () =>
  inOrder(BRANCH_CAMPAIGN, () => JsonStorage.setData(BRANCH_CAMPAIGN, { branchNew: [] }))
