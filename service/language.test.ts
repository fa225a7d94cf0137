import { type RunningService, startService } from './server.ts'

let service: RunningService
beforeAll(async () => {
  service = await startService()
})
afterAll(() => service.close())

test.each<[string, string, Record<string, string>, string]>([
  ['the request’s', '?requestLocale=it', { 'Accept-Language': 'es' }, 'Follower'],
  ['the phone’s', '', { 'Accept-Language': 'es-MX,en;q=0.8' }, 'Seguidores'],
  ['English, where the app has no other', '?requestLocale=pt', {}, 'Followers'],
])('an answer speaks %s', async (_name, query, headers, followers) => {
  const account = service.world.accounts[0]
  const token = account && service.world.openSession(account)
  const call = async (path: string, more: Record<string, string> = {}) =>
    (await fetch(`${service.url}${path}`, { headers: { Authorization: `Bearer ${token}`, ...more } })).text()
  expect(await call(`api/v5/getCategoryChat${query}`, headers)).toContain(`"name":"${followers}"`)
  // What names no language speaks the session's.
  expect(await call('api/v5/getCategoryChat')).toContain(`"name":"${followers}"`)
})
