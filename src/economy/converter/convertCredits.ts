import { Api } from '@/api/Api'
import { recordOf } from '@/api/read'
import { wholePart } from '../amounts'

interface Conversion {
  token?: number | string
}

let isUnderWay = false

/** Whether a conversion is on its way. It outlives the screen that has sent it. */
export const isConverting = () => isUnderWay

/** Answers the tokens received, null when the service hasn't converted. */
export async function convertCredits(credits: number) {
  isUnderWay = true
  try {
    const { success, data } = await Api.get('api/v5/changeCreditsToTokens', { credits })
    return success === true ? wholePart(recordOf<Conversion>(data).token) : null
  } finally {
    isUnderWay = false
  }
}
