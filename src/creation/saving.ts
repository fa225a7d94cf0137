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

/** The save under way. Whoever signs in meanwhile doesn't wait for it. */
let saving: { request: Promise<unknown>; isSameUser: () => boolean } | null = null
const changes = new Signal<void>()

function note(next: typeof saving) {
  saving = next
  changes.emit()
}

/** Whether a campaign is on its way to the service, from the editor or from the publish sheet, which may be closed. */
export const isSaving = () => !!saving?.isSameUser()
export const useIsSaving = () => useSyncExternalStore(changes.subscribe, isSaving)

/** Resolves once the last save has ended, whoever's it is. */
export const whenSaved = () => Promise.allSettled([saving?.request])

export const showSavingNotice = () =>
  showMessage({ title: Strings.label_warning, titleColor: Colors.black, message: Strings.label_saving })

interface Saving {
  /** What opens the editor with all that is being saved. */
  editor: FilledEditor
  /** Where the own profile lists it afterwards. */
  list: 'drafts' | 'published'
  confirmation: string
}

/**
 * Runs a save unless another one is under way, and leads to the campaign in the own profile. Tells of a failure; when it
 * is the end of the session, the editor opens again once the user is back.
 */
export async function save(request: () => Promise<unknown>, { editor, list, confirmation }: Saving) {
  if (isSaving()) return showSavingNotice()
  const userId = GlobalState.get(GLOBAL_USER_ID)
  const isSameUser = sameUserCheck()
  const token = userToken()
  /** The same user may have signed in again meanwhile. */
  const isSameSession = () => userToken() === token
  const own = {
    isSameUser,
    request: request().catch(async (failure) => {
      const hasEnded = !isSameUser() || !isSameSession() || (failure instanceof ApiError && failure.status === 401)
      if (hasEnded) {
        await keepUnsaved(userId, editor).catch(() => {}) // there is no room for it
        // Who is back already had nothing to open when signing in.
        if (isSameUser() && !isSameSession()) await reopenUnsaved().catch(() => {}) // it waits for the next time
      }
      throw failure
    }),
  }
  note(own)
  try {
    await own.request
  } catch (failure) {
    if (isSameUser() && !isAlreadyHandled(failure)) showError()
    return
  } finally {
    if (saving === own) note(null)
  }
  if (!isSameUser()) return
  notifyChange(editor.campaign ? 'userCampaignsList' : 'userProfile')
  // Who had to sign in again may be busy elsewhere.
  if (isSameSession()) {
    GlobalState.setUserProfileSelectedTab(list)
    Router.jump('userProfile')
  }
  store.dispatch(openSavedDraft(confirmation))
}
