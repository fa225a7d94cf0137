import { gotNoReply, isServerError } from '@/api/Api'
import { Strings } from '@/core/Strings'
import { isAlreadyHandled, type MessageOptions } from './message'

const mayBePaid = (failure: unknown) => !isAlreadyHandled(failure) && (gotNoReply(failure) || isServerError(failure))

/**
 * The popup's options for a payment that failed without a known reason. If it may have gone through, the user is asked
 * to check the balance first, and `reload` is called to load it.
 */
export function paymentFailure(failure: unknown, reload: () => void): MessageOptions {
  if (!mayBePaid(failure)) return { message: Strings.message_error_try_again }
  reload()
  return {
    message: gotNoReply(failure) ? Strings.message_payment_unanswered : Strings.message_payment_failed,
    // Also when the popup closes, since there may be no connection before. The back key doesn't call `onClose`.
    onClose: reload,
    onBackButtonPress: () => {
      reload()
      return false
    },
  }
}
