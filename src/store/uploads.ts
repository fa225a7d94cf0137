import { Api, errorKey, isRefused } from '@/api/Api'
import { numberOf, recordOf, textOf } from '@/api/read'
import { analyticsLogEvent } from '@/core/analytics'
import { GLOBAL_USER_ID, GlobalState } from '@/core/GlobalState'
import { isAccountAnswer } from '@/navigation/message'
import { attribution } from '@/platform/attribution'
import { uploadFiles } from '@/platform/uploadFiles'
import { checkLoggedUser } from '@/session/session'
import {
  claimUploadContents,
  forgetUploadContents,
  getUploadContents,
  getWaitingFiles,
  updateUploadContents,
} from '@/session/storedLists'
import { ActionTypes } from './ActionTypes'
import type { Thunk } from './RootState'
import { type CompletedUpload, postVideoSuccess, type UploadContentEntry, type UploadReply } from './uploadContent'

/** Whose the uploads under way are, by their files. */
const underWay = new Map<string, number | null>()

const lineOf = async (entry: UploadContentEntry) => ({
  ...entry,
  thumbnail: await uploadFiles.addressToDraw(entry.photo).catch(() => undefined),
})

const isQueued = async ({ photo }: UploadContentEntry) =>
  (await getUploadContents()).queue.some((other) => other.photo === photo)

/**
 * Sends an upload. It waits in the stored queue until it is answered, so that the next start sends it again when the
 * app was closed before. The service may have taken it already: what is sent again is therefore the same to the letter.
 */
export const postPhoto =
  ({
    percentage,
    error,
    isUndecided,
    isOld,
    isUnkept,
    thumbnail,
    userId,
    ...entry
  }: UploadContentEntry): Thunk<Promise<void>> =>
  async (dispatch) => {
    const sender = GlobalState.get(GLOBAL_USER_ID)
    if (userId !== undefined && userId !== sender) return // he has signed out since it was read or shown
    const isSameUser = () => GlobalState.get(GLOBAL_USER_ID) === sender
    const upload: UploadContentEntry = { ...entry, userId: sender }
    const { photo } = entry
    // The start's look into the queue also finds what the user has sent since.
    if (underWay.has(photo)) return
    underWay.set(photo, sender)
    const isWanted = () => underWay.has(photo)
    dispatch({ type: ActionTypes.POST_PHOTO_LOADING, data: entry })
    const isKept = await updateUploadContents(upload, true)
    const line = { ...(await lineOf(upload)), isUnkept: !isKept }
    const sentElsewhere = { campaign_id: entry.campaign_id, userId: sender }

    /** Ends the upload; one that nobody has refused waits to be tried again. */
    const settle = (isUndecided = false) => {
      underWay.delete(photo)
      updateUploadContents(upload, isUndecided, isUndecided ? 'failedUploads' : 'uploadContents')
    }
    const fail = async (isUndecided: boolean, errorMessage?: string) => {
      // Another page of the browser has sent it in the meantime.
      const isGone = isUndecided && (await uploadFiles.isGone(photo).catch(() => false))
      if (!isWanted()) return uploadFiles.release(photo) // its user has dropped it
      settle(isUndecided && !isGone)
      if (isGone) dispatch(postVideoSuccess(sentElsewhere, photo))
      else dispatch({ type: ActionTypes.POST_PHOTO_ERROR, error: { ...line, errorMessage, isUndecided } })
    }

    let reply: UploadReply
    try {
      const answer = await uploadFiles.whenFree(photo, async (hadToWait) => {
        if (hadToWait && !(await isQueued(entry))) return null
        if (!isSameUser()) throw new Error('Signed out meanwhile')
        return Api.post('api/v5/postPhoto', entry, entry.timeout || undefined, {
          outlivesUser: true,
          onUploadProgress({ loaded, total }) {
            if (!isWanted()) return
            const percentage = total ? Math.round((loaded * 100) / total) : 0
            dispatch({ type: ActionTypes.POST_PHOTO_UPDATE, percentCompleted: { ...line, percentage } })
          },
        })
      })
      if (answer === null) {
        // The page that has sent it tells how that ended, and has seen to the queue. Here the screens' lists are old.
        underWay.delete(photo)
        dispatch(postVideoSuccess(sentElsewhere, photo))
        return
      }
      reply = recordOf<UploadReply>(answer.data, {
        result: numberOf,
        photo_id: numberOf,
        message_in_approval: textOf,
        preview_url: textOf,
      })
    } catch (failure) {
      // It isn't the entry that is refused when the session has ended, or there are terms to accept first.
      return fail(!isRefused(failure) || isAccountAnswer(failure), errorKey(failure) ?? undefined)
    }

    if (reply.result !== 2) return fail(reply.result === undefined) // without a result nobody has refused it
    settle()
    uploadFiles.releaseSent(photo)
    if (reply.isFirstUpload && isSameUser()) attribution.logEvent('FIRST_CAMPAIGN')
    const success: CompletedUpload = {
      ...line,
      photo_id: reply.photo_id,
      messageInApproval: reply.message_in_approval,
      hasToShowNotification: reply.has_to_show_notification,
      isVideo: reply.isVideo,
      photo: reply.isVideo ? reply.preview_url : line.thumbnail,
    }
    dispatch(postVideoSuccess(success, photo))
    if (isSameUser()) analyticsLogEvent('photo_uploaded')
  }

/**
 * Sends again what the end of the user's last run or session has cut off, and shows what had failed before. Without a
 * token both wait: the user's may be readable at the next start.
 */
export const postWaitingUploads = (): Thunk<Promise<void>> => async (dispatch) => {
  const userId = GlobalState.get(GLOBAL_USER_ID)
  if (!checkLoggedUser()) return
  const waiting = await getUploadContents<UploadContentEntry>().catch(() => null)
  if (!waiting) return // the next start finds them
  const isOwn = (entry: UploadContentEntry) => entry.userId === userId
  for (const entry of waiting.queue.filter(isOwn)) dispatch(postPhoto(entry))
  for (const entry of waiting.failed.filter(isOwn)) {
    const isUnkept = !uploadFiles.isLasting(entry.photo)
    const error = { ...(await lineOf(entry)), isUndecided: true, isOld: true, isUnkept }
    if (!underWay.has(entry.photo)) dispatch({ type: ActionTypes.POST_PHOTO_ERROR, error })
  }
}

/** What a start does about the uploads of earlier runs. `lastUser` is who was signed in at the end of the last one. */
export const resumeUploads =
  (lastUser?: number): Thunk<Promise<void>> =>
  async (dispatch) => {
    if (lastUser) await claimUploadContents(lastUser)
    getWaitingFiles()
      .then(uploadFiles.releaseOthers)
      .catch(() => {}) // the next start tries again
    await postWaitingUploads()(dispatch)
  }

/** For a user who signs out of his own accord: he wants none of his uploads any more, nor those under way if they fail. */
export function dropUploads() {
  const userId = GlobalState.get(GLOBAL_USER_ID)
  for (const [photo, sender] of underWay) if (sender === userId) underWay.delete(photo)
  getUploadContents<UploadContentEntry>()
    .then(({ failed }) => {
      for (const entry of failed) if (entry.userId === userId) uploadFiles.release(entry.photo)
    })
    .catch(() => {}) // they go with a later start
  forgetUploadContents({ userId })
}
