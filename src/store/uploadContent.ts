import { notifyChange } from '@/navigation/changes'
import { type ActionOf, ActionTypes } from './ActionTypes'
import type { AppAction, Thunk } from './RootState'

/** One photo or video for one campaign. */
export type UploadContentEntry = {
  /** The upload's own copy of the file, made by `uploadFiles.keep`. It identifies the upload. */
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
  /** The sender, set when the upload starts. The upload outlives a sign-out, but no other user may see or send it. */
  userId?: number | null
  /** This field and those below exist only in the upload banner's lines. */
  percentage?: number
  error?: boolean
  /** It failed, but the service hasn't refused it: it can be sent again later, also after a restart. */
  canRetry?: boolean
  /** The user has closed the failed upload's line once; closing it again drops the upload. */
  wasClosed?: boolean
  /** There was no space to store the file: it is lost when the app, or its page in a browser, closes. */
  isNotStored?: boolean
  /** The address for displaying the file. */
  thumbnail?: string
}

/** An accepted upload. If `postPhoto` didn't send it, some fields of the entry may be missing. */
export type CompletedUpload = Partial<UploadContentEntry> & {
  photo_id?: number
  /** The text of the in-app banner, if `hasToShowNotification`. */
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

/** The uploads in progress, and the banner at the top, which other screens also use for short confirmations. */
export interface UploadContentState {
  /** The banner slides in when this becomes true. */
  loadingPost: boolean
  error: boolean
  /** The service's error key for the last refused upload. */
  errorMessage: string | null
  /** The banner's lines, one per file. */
  uploadedContents: UploadContentEntry[]
  lastCompleted: CompletedUpload | null
  /** The last failed upload: a new object after every failure. */
  lastFailed: FailedUpload | null
  /** "removed_photo", "saved_draft", "fav" or "generic" */
  template: string | null
  /** Undefined when a campaign was archived or restored. */
  isFavourite?: boolean | null
  confirmMessage: string | null
  iconName: string | null
  backgroundColorBanner: string | null
}

export type UploadContentAction =
  | ActionOf<'POST_PHOTO_LOADING', { data?: UploadContentEntry }>
  | ActionOf<'POST_PHOTO_UPDATE', { percentCompleted: UploadContentEntry }>
  // `sent`: the file whose line is removed.
  | ActionOf<'POST_PHOTO_SUCCESS', { success: CompletedUpload; sent?: string }>
  | ActionOf<'POST_PHOTO_ERROR', { error: FailedUpload }>
  | ActionOf<'OPEN_REMOVED_PHOTO_SUCCESS' | 'RESET_REMOVED_PHOTO' | 'POST_PHOTO_RESET_UPLOADED_CONTENTS'>
  | ActionOf<'OPEN_SAVED_DRAFT_SUCCESS', { message: string }>
  | ActionOf<
      'OPEN_TOP_BANNER',
      { message: string; template: string; icon: string | null; backgroundColor: string | null }
    >
  | ActionOf<'OPEN_FAV', { message: string; isFavourite?: boolean }>

function markScenesForRefresh() {
  notifyChange('userProfile')
  notifyChange('userProfilePhotos')
  notifyChange('userCampaignsList')
  notifyChange('campaignsList')
  notifyChange('profileDetail')
  notifyChange('campaignDetails')
}

/** Shows an upload as accepted. Screens call it for uploads without `postPhoto`, such as a video given by its link. */
export const postVideoSuccess =
  (success: CompletedUpload, sent?: string): Thunk =>
  (dispatch) => {
    markScenesForRefresh()
    dispatch({ type: ActionTypes.POST_PHOTO_SUCCESS, success, sent })
  }

/** Shows the banner for an upload that has no line of its own. */
export const loadingPostPhoto = (): UploadContentAction => ({ type: ActionTypes.POST_PHOTO_LOADING })

export const openRemovedPhoto = (): UploadContentAction => ({ type: ActionTypes.OPEN_REMOVED_PHOTO_SUCCESS })

export const openSavedDraft = (message: string): UploadContentAction => ({
  type: ActionTypes.OPEN_SAVED_DRAFT_SUCCESS,
  message,
})

/** Shows a short confirmation. Pass "generic" as `template`. */
export const openTopBanner = (
  message: string,
  template: string,
  icon: string | null,
  backgroundColor: string | null,
): UploadContentAction => ({ type: ActionTypes.OPEN_TOP_BANNER, message, template, icon, backgroundColor })

/** Leave out `isFavourite` when a campaign was archived or restored. */
export const openFavourites = (message: string, isFavourite?: boolean): UploadContentAction => ({
  type: ActionTypes.OPEN_FAV,
  message,
  isFavourite,
})

export const resetRemovedPhoto = (): UploadContentAction => ({ type: ActionTypes.RESET_REMOVED_PHOTO })

export const resetUploadedContents = (): UploadContentAction => ({
  type: ActionTypes.POST_PHOTO_RESET_UPLOADED_CONTENTS,
})

/** Replaces the line of the same file, or appends the line. */
function withLine(lines: UploadContentEntry[], line: UploadContentEntry) {
  const isListed = lines.some(({ photo }) => photo === line.photo)
  return isListed ? lines.map((other) => (other.photo === line.photo ? line : other)) : [...lines, line]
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

export function uploadContent(state = initialState, action: AppAction): UploadContentState {
  const { uploadedContents: lines } = state
  switch (action.type) {
    case ActionTypes.POST_PHOTO_LOADING:
      return {
        ...state,
        uploadedContents: lines.map((line) => (line.photo === action.data?.photo ? { ...line, error: false } : line)),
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
        uploadedContents: lines.filter(({ photo }) => photo !== action.sent),
        loadingPost: false,
        error: false,
        lastCompleted: action.success,
      }
    case ActionTypes.POST_PHOTO_ERROR: {
      const { errorMessage = null, ...line } = action.error
      return {
        ...state,
        uploadedContents: withLine(lines, { ...line, error: true }),
        loadingPost: false,
        error: true,
        errorMessage,
        lastFailed: action.error,
      }
    }
    case ActionTypes.POST_PHOTO_RESET_UPLOADED_CONTENTS:
      return { ...state, uploadedContents: lines.filter(({ error, canRetry }) => error && canRetry) }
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
