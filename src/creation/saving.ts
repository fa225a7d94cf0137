import { useSyncExternalStore } from 'react'
import { ApiError } from '@/api/Api'
import { GLOBAL_USER_ID, GlobalState, sameUserCheck } from '@/core/GlobalState'
import { Strings } from '@/core/Strings'
import { notifyChange } from '@/navigation/changes'
import { isAlreadyHandled, showError, showMessage } from '@/navigation/message'
import { Router } from '@/navigation/Router'
import { Signal } from '@/platform/signal'
import { userToken } from '@/session/session'
import { openSavedDraft } from '@/store/ActionCreators'
import { store } from '@/store/store'
import { Colors } from '@/theme/Colors'
import { type FilledEditor, keepUnsaved, reopenUnsaved } from './unsaved'

/** The running save. It doesn't block a user who signs in after it has started. */
let saving: { request: Promise<unknown>; isSameUser: () => boolean } | null = null
const changes = new Signal<void>()

function setSaving(next: typeof saving) {
  saving = next
  changes.emit()
}

/** Whether a campaign is being saved, also if its editor or publish sheet has closed. */
export const isSaving = () => !!saving?.isSameUser()
export const useIsSaving = () => useSyncExternalStore(changes.subscribe, isSaving)

/** Resolves when the running save has ended, also if it is a former user's. */
export const whenSaved = () => Promise.allSettled([saving?.request])

export const showSavingNotice = () =>
  showMessage({ title: Strings.label_warning, titleColor: Colors.black, message: Strings.label_saving })

interface Saving {
  /** The parameters that reopen the editor with the unsaved content. */
  editor: FilledEditor
  /** The tab of the user's profile where the campaign is listed afterwards. */
  list: 'drafts' | 'published'
  confirmation: string
}

/**
 * Runs a save unless another one is running, then shows the campaign in the user's profile. Shows an error if it fails.
 * If it fails because the session has ended, the editor reopens after the user's next sign-in.
 */
export async function save(request: () => Promise<unknown>, { editor, list, confirmation }: Saving) {
  if (isSaving()) return showSavingNotice()
  const userId = GlobalState.get(GLOBAL_USER_ID)
  const isSameUser = sameUserCheck()
  const token = userToken()
  /** False also if the same user has signed in again since. */
  const isSameSession = () => userToken() === token
  const current = {
    isSameUser,
    request: request().catch(async (failure) => {
      const hasEnded = !isSameUser() || !isSameSession() || (failure instanceof ApiError && failure.status === 401)
      if (hasEnded) {
        await keepUnsaved(userId, editor).catch(() => {}) // the device may have no room for it
        // If the user signed in again before this was stored, reopen it now.
        if (isSameUser() && !isSameSession()) await reopenUnsaved().catch(() => {}) // stored for the next sign-in
      }
      throw failure
    }),
  }
  setSaving(current)
  try {
    await current.request
  } catch (failure) {
    if (isSameUser() && !isAlreadyHandled(failure)) showError()
    return
  } finally {
    if (saving === current) setSaving(null)
  }
  if (!isSameUser()) return
  notifyChange(editor.campaign ? 'userCampaignsList' : 'userProfile')
  // A user who had to sign in again may be busy on another screen.
  if (isSameSession()) {
    GlobalState.setUserProfileSelectedTab(list)
    Router.jump('userProfile')
  }
  store.dispatch(openSavedDraft(confirmation))
}
