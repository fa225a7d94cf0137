import { Api } from '@/api/Api'
import { recordOf } from '@/api/read'
import { BaseUrl } from '@/core/AppConstants'
import { isPage, originOf } from '@/platform/addresses'
import { wholePart } from './amounts'
import type { StoreEntryRecord, StorePriceRecord } from './records'

/** The calls that spend the user's credits. Balances and prizes are loaded by the actions of the central store. */
export const EconomyService = {
  /** Returns the number of tokens received, or null if the service doesn't report a success. */
  async changeCreditsToTokens(credits: number) {
    const { success, data } = await Api.get('api/v5/changeCreditsToTokens', { credits })
    return success === true ? wholePart(recordOf<{ token?: unknown }>(data).token) : null
  },

  /** Returns whether the service reports a success. */
  async redeem(redeemUrl: string, entry_id: StoreEntryRecord['id'], award_id: StorePriceRecord['award_id']) {
    // The request carries the user's token, so it may only go to our own service.
    if (isPage(redeemUrl) && originOf(redeemUrl) !== originOf(BaseUrl)) throw new Error('The prize leads elsewhere')
    const { success } = await Api.get(redeemUrl, { entry_id, award_id })
    return success === true
  },
}
