import { Api } from '@/api/Api'
import { recordOf } from '@/api/read'
import { BaseUrl } from '@/core/AppConstants'
import { originOf } from '@/platform/addresses'
import { wholePart } from './amounts'
import type { StoreEntryRecord, StorePriceRecord } from './records'

/** Spends the user's credits. What the user has, and what there is to buy, is asked for by the store. */
export const EconomyService = {
  /** Answers how many tokens the credits have become; null when the service tells of no success. */
  async changeCreditsToTokens(credits: number) {
    const { success, data } = await Api.get('api/v5/changeCreditsToTokens', { credits })
    return success === true ? wholePart(recordOf<{ token?: unknown }>(data).token) : null
  },

  /** Answers whether the service tells of a success. */
  async redeem(redeemUrl: string, entry_id: StoreEntryRecord['id'], award_id: StorePriceRecord['award_id']) {
    // The user's token goes with the call, and to nobody but the service.
    if (![null, originOf(BaseUrl)].includes(originOf(redeemUrl))) throw new Error('The prize leads elsewhere')
    const { success } = await Api.get(redeemUrl, { entry_id, award_id })
    return success === true
  },
}
