import { Api } from '@/api/Api'
import { recordOf } from '@/api/read'
import { wholePart } from '../amounts'

interface Conversion {
  token?: number | string
}

/** Answers the tokens received, null when the service hasn't converted. */
export async function convertCredits(credits: number) {
  const { success, data } = await Api.get('api/v5/changeCreditsToTokens', { credits })
  return success === true ? wholePart(recordOf<Conversion>(data).token) : null
}
