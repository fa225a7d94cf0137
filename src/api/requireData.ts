import type { ApiResponse } from '@/api/Api'

/** Resolves with the reply; rejects if it has no `data`. */
export async function requireData<T>(call: Promise<ApiResponse<T>>) {
  const reply = await call
  if (!reply) throw 'No response provided by api'
  if (!reply.data) throw 'No data provided by response'
  return reply
}
