import { ApiError, errorKey, isRefused } from '@/api/Api'
import { flagOf, recordOf, textOf } from '@/api/read'
import { showIfCreditsFrozen } from '@/campaigns/frozenCredits'
import { analyticsLogEvent } from '@/core/analytics'
import { sameUserCheck } from '@/core/GlobalState'
import { SharedCalls } from '@/core/SharedCalls'
import { Strings } from '@/core/Strings'
import { showFailure, showMessage } from '@/navigation/message'
import { paymentFailure } from '@/navigation/paymentFailure'
import { openNamedScene, Router } from '@/navigation/Router'
import { getUserCredits } from '@/store/ActionCreators'
import { store } from '@/store/store'
import { EconomyService } from '../EconomyService'
import type { StoreEntryRecord, StorePriceRecord } from '../records'

export interface Order {
  entryId: StoreEntryRecord['id']
  nameText: string
  redeemUrl: string
  price: StorePriceRecord
}

const calls = new SharedCalls()

const loadBalance = () => store.dispatch(getUserCredits())

/** The user's running purchase of the prize, if any. */
export const redeemCallOf = (entryId: Order['entryId']) => calls.find(entryId)

/** Buys a prize. If the user's purchase of it is still running, returns that one instead. */
export const redeem = (order: Order) => calls.run(order.entryId, () => send(order))

/** Sends the purchase and shows the result; after a sign-out it shows nothing. */
async function send({ entryId, nameText, redeemUrl, price: { award_id } }: Order) {
  const prize = { name: nameText, id: entryId }
  const isSameUser = sameUserCheck()
  try {
    const isBought = await EconomyService.redeem(redeemUrl, entryId, award_id)
    loadBalance() // also without a reported success: the balance shows what has happened
    if (!isBought) return
    analyticsLogEvent('store_entry_purchased', { ...prize, priceId: award_id })
    showMessage({ title: Strings.label_great, message: Strings.message_redeems_badge })
  } catch (failure) {
    if (!isSameUser()) return
    showRefusal(failure)
    const reason = failure instanceof ApiError ? failure.reason : undefined
    analyticsLogEvent('store_entry_purchase_failed', { ...prize, reason })
  }
}

interface Reason {
  title?: string
  message?: string
  showConfirmButton?: boolean
  confirmText?: string
  /** The key of the scene that the button opens. */
  redirectTo?: string
}

const readReason = {
  title: textOf,
  message: textOf,
  showConfirmButton: flagOf,
  confirmText: textOf,
  redirectTo: textOf,
}

const solvedInProfile = ['message_is_not_adult_store']

/** Shows the app's text for the error code if there is one, else the text in the reply's `data`, else the reply's. */
function showRefusal(failure: unknown) {
  if (showIfCreditsFrozen(failure)) return
  const body = failure instanceof ApiError && isRefused(failure) ? failure.error : {}
  const isExplained = body.data !== undefined && body.data !== null
  // The code is the first element of `data`, or the value under the key 0 if `data` is an object.
  const code = errorKey(failure) ?? textOf(recordOf<Record<string, unknown>>(body.data)[0])
  const reason = recordOf<Reason>(body.data, readReason)
  const { redirectTo } = reason
  const unexplained = paymentFailure(failure, loadBalance)
  showFailure(failure, undefined, {
    ...unexplained,
    title: Strings.find(`title_${code}`) || reason.title || (isExplained && body.title) || Strings.message_error_title,
    message: Strings.find(`message_${code}`) || reason.message || (isExplained && body.message) || unexplained.message,
    showConfirmButton: reason.showConfirmButton || solvedInProfile.includes(`message_${code}`),
    confirmText: reason.confirmText || Strings.title_edit_profile,
    onConfirm: () =>
      redirectTo ? openNamedScene(redirectTo) : Router.push('editProfile', { title: Strings.title_edit_profile }),
  })
}
