import { Api, ApiError, type ApiResponse } from '@/api/Api'
import { flagOf, partOf } from '@/api/read'

/** The reply of a call whose success the user is told of. It has to be one, and mustn't say that there was no success. */
export async function requireSuccess<T>(call: Promise<ApiResponse<T>>): Promise<ApiResponse<T>> {
  const reply = partOf<ApiResponse<T>>()(await call)
  // An empty one is how a "null" is read.
  if (!reply || !Object.keys(reply).length) throw new ApiError(Api.REASON_SERVER_ERROR, {}, 200)
  if (flagOf(reply.success) === false) throw new ApiError(Api.REASON_REQUEST_ERROR, reply, 200)
  return reply
}
