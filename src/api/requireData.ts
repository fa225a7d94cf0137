import type { ApiResponse } from '@/api/Api'

/** The reply of a call whose `data` its caller can't do without. */
export async function requireData<T>(call: Promise<ApiResponse<T>>) {
  const reply = await call
  if (!reply) throw 'No response provided by api'
  if (!reply.data) throw 'No data provided by response'
  return reply
}
