import { GlobalState } from '@/core/GlobalState'
import { isToldAlready, showError, showMessage } from '@/core/message'
import { Strings } from '@/core/Strings'
import { Router } from '@/navigation/Router'
import { setRefreshOnEnterScene } from '@/navigation/refreshWishes'
import { openSavedDraft } from '@/store/ActionCreators'
import { store } from '@/store/store'
import { Colors } from '@/theme/Colors'

let saving: Promise<unknown> | null = null

/** Whether a campaign is on its way to the service, from the editor or from the publish sheet, which may be closed. */
export const isSaving = () => saving !== null

/** Resolves once nothing is on its way any more. */
export const whenSaved = () => Promise.allSettled([saving])

export const tellSaving = () =>
  showMessage({ title: Strings.label_warning, titleColor: Colors.black, message: Strings.label_saving })

interface Destination {
  /** The own profile has not listed the campaign before. */
  isNew: boolean
  list: 'drafts' | 'published'
  confirmation: string
}

/** Runs a save unless another one is under way, and leads to the campaign in the own profile. Tells of a failure. */
export async function save(request: () => Promise<unknown>, { isNew, list, confirmation }: Destination) {
  if (saving) return tellSaving()
  try {
    saving = request()
    await saving
  } catch (failure) {
    if (!isToldAlready(failure)) showError()
    return
  } finally {
    saving = null
  }
  setRefreshOnEnterScene(isNew ? 'userProfile' : 'userCampaignsList', true)
  GlobalState.setUserProfileSelectedTab(list)
  Router.jump('userProfile')
  store.dispatch(openSavedDraft(confirmation))
}
