import { Api, ApiError, errorKey } from '@/api/Api'
import { recordOf } from '@/api/read'

import { analyticsLogEvent } from '@/core/analytics'
import { setRefreshOnEnterScene } from '@/navigation/refreshWishes'
import { attribution } from '@/platform/attribution'
import { files } from '@/platform/files'
import { uploadFiles } from '@/platform/uploadFiles'
import { checkLoggedUser } from '@/session/session'
import { getUploadContents, updateUploadContents } from '@/session/storedLists'
import { type ActionOf, ActionTypes } from './ActionTypes'
import type { StoreAction, Thunk } from './RootState'

/** One photo or video for one campaign. */
export type UploadContentEntry = {
  /** The local file. */
  photo: string
  /** The caption. */
  message: string
  /** 1 when the campaign may use the photo and the user allows it. */
  salable: 0 | 1
  campaign_id: number
  campaign_picture: string
  title: string
  origin: 'android' | 'ios'
  /** Milliseconds. */
  timeout?: number
  isVideo: boolean
  /** From here on only on the upload banner's lines. */
  percentage?: number
  error?: boolean
  /** No answer came: the user may leave the app to switch the network on, and try again. */
  isUnanswered?: boolean
}

/** An accepted upload; one that wasn't posted here may lack what the entry tells. */
export type CompletedUpload = Partial<UploadContentEntry> & {
  photo_id?: number
  /** What the in-app banner says about it, when it is to say something. */
  messageInApproval?: string
  hasToShowNotification?: boolean
}

type FailedUpload = UploadContentEntry & { errorMessage?: string }

export type UploadReply = {
  /** 2 is accepted. */
  result?: number
  photo_id?: number
  message_in_approval?: string
  has_to_show_notification?: boolean
  isVideo?: boolean
  preview_url?: string
  isFirstUpload?: boolean
}

/** The uploads under way and the banner at the top, which other screens use for short confirmations, too. */
export interface UploadContentState {
  /** Its rise slides the banner in. */
  loadingPost: boolean
  error: boolean
  /** The service's error key for the last refused upload. */
  errorMessage: string | null
  /** The banner's lines, one per campaign. */
  uploadedContents: UploadContentEntry[]
  lastCompleted: CompletedUpload | null
  /** Another record after every failure, whichever of several uploads it was. */
  lastFailed: FailedUpload | null
  /** "removed_photo", "saved_draft", "fav" or "generic" */
  template: string | null
  /** Absent when a campaign was archived or restored. */
  isFavourite?: boolean | null
  confirmMessage: string | null
  iconName: string | null
  backgroundColorBanner: string | null
}

export type UploadContentAction =
  | ActionOf<'POST_PHOTO_LOADING', { data?: UploadContentEntry }>
  | ActionOf<'POST_PHOTO_UPDATE', { percentCompleted: UploadContentEntry }>
  // `isReplaced`: the campaign's line is that of a later upload.
  | ActionOf<'POST_PHOTO_SUCCESS', { success: CompletedUpload; isReplaced?: boolean }>
  | ActionOf<'POST_PHOTO_ERROR', { error: FailedUpload; isReplaced: boolean }>
  | ActionOf<'OPEN_REMOVED_PHOTO_SUCCESS' | 'RESET_REMOVED_PHOTO' | 'POST_PHOTO_RESET_UPLOADED_CONTENTS'>
  | ActionOf<'OPEN_SAVED_DRAFT_SUCCESS', { message: string }>
  | ActionOf<
      'OPEN_TOP_BANNER',
      { message: string; template: string; icon: string | null; backgroundColor: string | null }
    >
  | ActionOf<'OPEN_FAV', { message: string; isFavourite?: boolean }>

/** The latest upload under way to each campaign: the addresses that its file goes by. */
const underWay = new Map<number, string[]>()

function markScenesForRefresh() {
  setRefreshOnEnterScene('userProfile', true)
  setRefreshOnEnterScene('userProfilePhotos', true)
  setRefreshOnEnterScene('userCampaignsList', true)
  setRefreshOnEnterScene('campaignsList', true)
  setRefreshOnEnterScene('profileDetail', true)
  setRefreshOnEnterScene('campaignDetails', true)
}

/** Deletes what cropping and rewriting the video has left beside each other. */
function removeTemporaryVideos(path: string) {
  const [, folder, name] = /^(.*\/)video\.(?:cropped|compressed)\.([^/]+)$/.exec(path) ?? []
  if (folder === undefined) return
  for (const step of ['cropped', 'compressed']) files.remove(`${folder}video.${step}.${name}`).catch(() => {})
}

/**
 * Sends an upload. It waits in the stored queue until it is answered, so that the next start sends it again when the
 * app was closed before. The service may have taken it already: what is sent again is therefore the same to the letter.
 */
export const postPhoto =
  ({ isUnanswered: _, ...entry }: UploadContentEntry): Thunk<Promise<void>> =>
  async (dispatch) => {
    const campaignId = entry.campaign_id
    // The start's look into the queue also finds what the user has sent since.
    if (underWay.get(campaignId)?.includes(entry.photo)) return
    const copy = uploadFiles.addressOfCopy(entry.photo, entry.isVideo ? 'mp4' : 'jpg')
    const addresses = [entry.photo, copy]
    underWay.set(campaignId, addresses)
    const isLatest = () => underWay.get(campaignId) === addresses
    dispatch({ type: ActionTypes.POST_PHOTO_LOADING, data: entry })

    const sent = { ...entry, photo: copy }
    const line = { ...entry }
    // Before the file is copied, which takes its time: the page may be reloaded right after the press.
    await updateUploadContents(sent, true)
    try {
      line.photo = await uploadFiles.copy(entry.photo, copy)
      addresses.push(line.photo)
    } catch {
      // The upload still has this one try.
      sent.photo = entry.photo
      if (isLatest()) await updateUploadContents(sent, false)
    }

    /** Whether a later upload to the same campaign has taken this one's place, in the queue and on the banner. */
    const settle = () => {
      uploadFiles.release(copy).catch(() => {})
      if (!isLatest()) return true
      underWay.delete(campaignId)
      updateUploadContents(sent, false)
      return false
    }

    let reply: UploadReply
    try {
      const answer = await Api.post('api/v5/postPhoto', sent, entry.timeout || undefined, {
        onUploadProgress({ loaded, total }) {
          if (!isLatest()) return
          const percentage = total ? Math.round((loaded * 100) / total) : 0
          dispatch({ type: ActionTypes.POST_PHOTO_UPDATE, percentCompleted: { ...line, percentage } })
        },
      })
      reply = recordOf<UploadReply>(answer.data)
    } catch (failure) {
      const errorMessage = errorKey(failure) ?? undefined
      const isUnanswered = failure instanceof ApiError && failure.status === null
      const error = { ...line, errorMessage, isUnanswered }
      dispatch({ type: ActionTypes.POST_PHOTO_ERROR, error, isReplaced: settle() })
      return
    }

    const isReplaced = settle()
    removeTemporaryVideos(entry.photo)
    if (reply.result !== 2) {
      dispatch({ type: ActionTypes.POST_PHOTO_ERROR, error: line, isReplaced })
      return
    }
    if (reply.isFirstUpload) attribution.logEvent('FIRST_CAMPAIGN')
    const success: CompletedUpload = {
      ...line,
      photo_id: reply.photo_id,
      messageInApproval: reply.message_in_approval,
      hasToShowNotification: reply.has_to_show_notification,
      isVideo: reply.isVideo,
      photo: reply.isVideo ? reply.preview_url : line.photo,
    }
    dispatch(postVideoSuccess(success, isReplaced))
    analyticsLogEvent('photo_uploaded')
  }

/**
 * Sends again what the end of the last run has cut off. Without a token it waits: the user's may be readable at the next
 * start, and the refusal of a guest's upload would empty the queue.
 */
export const postWaitingUploads = (): Thunk<Promise<void>> => async (dispatch) => {
  if (!checkLoggedUser()) return
  for (const entry of await getUploadContents<UploadContentEntry>()) dispatch(postPhoto(entry))
}

/** Shows an upload as accepted that was not posted here, such as a video given by its link. */
export const postVideoSuccess =
  (success: CompletedUpload, isReplaced = false): Thunk =>
  (dispatch) => {
    markScenesForRefresh()
    dispatch({ type: ActionTypes.POST_PHOTO_SUCCESS, success, isReplaced })
  }

/** Shows the banner while something is sent that has no line of its own. */
export const loadingPostPhoto = (): UploadContentAction => ({ type: ActionTypes.POST_PHOTO_LOADING })

export const openRemovedPhoto = (): UploadContentAction => ({ type: ActionTypes.OPEN_REMOVED_PHOTO_SUCCESS })

export const openSavedDraft = (message: string): UploadContentAction => ({
  type: ActionTypes.OPEN_SAVED_DRAFT_SUCCESS,
  message,
})

/** A short confirmation; the callers' template is "generic". */
export const openTopBanner = (
  message: string,
  template: string,
  icon: string | null,
  backgroundColor: string | null,
): UploadContentAction => ({ type: ActionTypes.OPEN_TOP_BANNER, message, template, icon, backgroundColor })

/** `isFavourite` is absent when a campaign was archived or restored. */
export const openFavourites = (message: string, isFavourite?: boolean): UploadContentAction => ({
  type: ActionTypes.OPEN_FAV,
  message,
  isFavourite,
})

export const resetRemovedPhoto = (): UploadContentAction => ({ type: ActionTypes.RESET_REMOVED_PHOTO })

export const resetUploadedContents = (): UploadContentAction => ({
  type: ActionTypes.POST_PHOTO_RESET_UPLOADED_CONTENTS,
})

/** The lines with this one in its campaign's place, or at the end. */
function withLine(lines: UploadContentEntry[], line: UploadContentEntry) {
  const isListed = lines.some(({ campaign_id }) => campaign_id === line.campaign_id)
  return isListed ? lines.map((other) => (other.campaign_id === line.campaign_id ? line : other)) : [...lines, line]
}

const initialState: UploadContentState = {
  loadingPost: false,
  error: false,
  errorMessage: null,
  uploadedContents: [],
  lastCompleted: null,
  lastFailed: null,
  template: null,
  isFavourite: null,
  confirmMessage: null,
  iconName: null,
  backgroundColorBanner: null,
}

export function uploadContent(state = initialState, action: StoreAction): UploadContentState {
  const { uploadedContents: lines } = state
  switch (action.type) {
    case ActionTypes.POST_PHOTO_LOADING:
      return {
        ...state,
        uploadedContents: lines.map((line) =>
          line.campaign_id === action.data?.campaign_id ? { ...line, error: false } : line,
        ),
        loadingPost: true,
        error: false,
        errorMessage: null,
        lastCompleted: null,
      }
    case ActionTypes.POST_PHOTO_UPDATE:
      return { ...state, uploadedContents: withLine(lines, { ...action.percentCompleted, error: false }) }
    case ActionTypes.POST_PHOTO_SUCCESS:
      return {
        ...state,
        uploadedContents: action.isReplaced
          ? lines
          : lines.filter(({ campaign_id }) => campaign_id !== action.success.campaign_id),
        loadingPost: false,
        error: false,
        lastCompleted: action.success,
      }
    case ActionTypes.POST_PHOTO_ERROR: {
      const { errorMessage = null, ...line } = action.error
      return {
        ...state,
        uploadedContents: action.isReplaced ? lines : withLine(lines, { ...line, error: true }),
        loadingPost: false,
        error: true,
        errorMessage,
        lastFailed: action.error,
      }
    }
    case ActionTypes.POST_PHOTO_RESET_UPLOADED_CONTENTS:
      return { ...state, uploadedContents: lines.filter(({ error, isUnanswered }) => error && isUnanswered) }
    case ActionTypes.OPEN_REMOVED_PHOTO_SUCCESS:
      return { ...state, loadingPost: true, lastCompleted: null, template: 'removed_photo' }
    case ActionTypes.OPEN_SAVED_DRAFT_SUCCESS:
      return {
        ...state,
        loadingPost: true,
        lastCompleted: null,
        confirmMessage: action.message,
        template: 'saved_draft',
      }
    case ActionTypes.OPEN_TOP_BANNER:
      return {
        ...state,
        loadingPost: true,
        lastCompleted: null,
        confirmMessage: action.message,
        iconName: action.icon,
        template: action.template,
        backgroundColorBanner: action.backgroundColor,
      }
    case ActionTypes.OPEN_FAV:
      return {
        ...state,
        loadingPost: true,
        lastCompleted: null,
        confirmMessage: action.message,
        template: 'fav',
        isFavourite: action.isFavourite,
      }
    case ActionTypes.RESET_REMOVED_PHOTO:
      return { ...state, loadingPost: false, template: null }
    default:
      return state
  }
}
