import { ApiError } from '@/api/Api'
import { Strings } from '@/core/Strings'
import { isAlreadyHandled } from '@/navigation/message'
import { Router } from '@/navigation/Router'
import { InvitationsService } from './InvitationsService'

const reasonOf = (failure: unknown) =>
  (failure instanceof ApiError && failure.error.message) || Strings.message_error_try_again

/**
 * Sends a friend's code and shows the result in a popup. Resolves with whether it was accepted. `onClose` returns
 * whether it has opened another screen, which also closes the popup.
 */
export async function sendFriendCode(code: string | null, popup: 'message' | 'outMessage', onClose?: () => boolean) {
  try {
    await InvitationsService.setFriendCode(code)
  } catch (failure) {
    if (!isAlreadyHandled(failure))
      Router.push(popup, { title: Strings.message_error_invite_friend, message: reasonOf(failure), closable: true })
    return false
  }
  Router.push(popup, {
    title: Strings.label_excellent,
    message: Strings.message_send_invite_code,
    closable: true,
    onClose,
    // The phone's back key alone wouldn't call `onClose`.
    onBackButtonPress: onClose,
  })
  return true
}
