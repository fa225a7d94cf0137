import { showIfCreditsFrozen } from '@/campaigns/frozenCredits'
import { analyticsLogEvent } from '@/core/analytics'
import { GLOBAL_USER_ID, GlobalState, sameUserCheck } from '@/core/GlobalState'
import { Strings } from '@/core/Strings'
import { showFailure, showMessage } from '@/navigation/message'
import { paymentFailure } from '@/navigation/paymentFailure'
import { getTransactionsWallet, getUserCredits, getWalletInfo, resetCreditsAndToken } from '@/store/ActionCreators'
import type { Thunk } from '@/store/RootState'
import { EconomyService } from '../EconomyService'

/** The amounts are texts because analytics events take them so. */
export interface Conversion {
  credits: string
  coins: string
}

/** The users with a running conversion. It continues when its screen is closed. */
const underWay = new Set<number | null>()

export const isConverting = () => underWay.has(GlobalState.get(GLOBAL_USER_ID))

/** Converts and shows the result, on whatever screen the user is then; after a sign-out it shows nothing. */
export const convertCredits =
  (conversion: Conversion): Thunk<Promise<void>> =>
  async (dispatch) => {
    const user = GlobalState.get(GLOBAL_USER_ID)
    const isSameUser = sameUserCheck()
    const loadBalances = () => {
      dispatch(getUserCredits())
      dispatch(getTransactionsWallet())
    }
    underWay.add(user)
    try {
      const tokens = await EconomyService.changeCreditsToTokens(Number(conversion.credits))
      loadBalances() // also without a reported success: the balance shows what has happened
      if (tokens === null) return
      dispatch(resetCreditsAndToken())
      dispatch(getWalletInfo())
      showMessage({ title: Strings.label_great, message: Strings.formatString(Strings.message_redeems_QVT, tokens) })
      analyticsLogEvent('converter_converted', { ...conversion })
    } catch (failure) {
      if (!isSameUser()) return
      if (!showIfCreditsFrozen(failure)) showFailure(failure, undefined, paymentFailure(failure, loadBalances))
      analyticsLogEvent('converter_converting_failed', { ...conversion })
    } finally {
      underWay.delete(user)
    }
  }
