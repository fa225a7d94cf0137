import { Strings } from '@/core/Strings'
import { isAlreadyHandled, showMessage } from '@/navigation/message'
import { Router } from '@/navigation/Router'
import { getTransactionsWallet, getUserCredits, getUserTokenInfo, sendTokens } from '@/store/ActionCreators'
import type { Thunk } from '@/store/RootState'
import { store } from '@/store/store'

const tellFailure = (key: string | null, title: string) =>
  showMessage({
    title,
    message: (key && Strings.find(`message_${key}`)) || Strings.message_error_try_again,
    showConfirmButton: key === 'is_not_adult_token',
    confirmText: Strings.title_edit_profile,
    onConfirm: () => Router.push('editProfile', { title: Strings.title_edit_profile }),
  })

/**
 * Sends tokens, and tells how it went wherever the user is by then, but not the next user. `leave` closes the scene that
 * has asked for it.
 */
export const transferTokens =
  (transfer: { amount: number; to: string }, leave: () => void): Thunk<Promise<void>> =>
  async (dispatch) => {
    if (store.getState().tokenSender.loading) return
    const opening = Router.currentOpening
    const failure = await store.dispatch(sendTokens(transfer))
    if (isAlreadyHandled(failure)) return
    const { error, errorMessage } = store.getState().tokenSender
    const isAwaited = Router.currentOpening === opening
    if (error) tellFailure(errorMessage, isAwaited ? Strings.message_error_title : Strings.title_token_sender)
    else if (isAwaited) Router.replace('walletSuccessPage')
    else {
      leave() // it may still lie below others
      showMessage({ title: Strings.label_great, message: Strings.message_token_sender_success })
    }
    if (errorMessage) return
    // Unless the service has said why not, they may have gone.
    dispatch(getUserCredits())
    dispatch(getUserTokenInfo())
    dispatch(getTransactionsWallet())
  }
