import { Api, ApiError, type ApiResponse } from '@/api/Api'
import { flagOf, partOf } from '@/api/read'

/**
 * Resolves with the reply; rejects if it is empty or says `success: false`. For calls whose success is shown to the
 * user.
 */
export async function requireSuccess<T>(call: Promise<ApiResponse<T>>): Promise<ApiResponse<T>> {
  const reply = partOf<ApiResponse<T>>()(await call)
  // `Api` turns a reply of "null" into an empty record.
  if (!reply || !Object.keys(reply).length) throw new ApiError(Api.REASON_SERVER_ERROR, {}, 200)
  if (flagOf(reply.success) === false) throw new ApiError(Api.REASON_REQUEST_ERROR, reply, 200)
  return reply
}
