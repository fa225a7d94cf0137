import { type RunningService, startService } from './server.ts'

let service: RunningService
beforeAll(async () => {
  service = await startService()
})
afterAll(() => service.close())

test.each<[string, string, Record<string, string>, string]>([
  ['the request’s language', '?requestLocale=it', { 'Accept-Language': 'es' }, 'Follower'],
  ['the phone’s language', '', { 'Accept-Language': 'es-MX,en;q=0.8' }, 'Seguidores'],
  ['English if the app lacks the language', '?requestLocale=pt', {}, 'Followers'],
])('answers are in %s', async (_name, query, headers, followers) => {
  const account = service.world.accounts[0]
  const token = account && service.world.openSession(account)
  const call = async (path: string, more: Record<string, string> = {}) =>
    (await fetch(`${service.url}${path}`, { headers: { Authorization: `Bearer ${token}`, ...more } })).text()
  expect(await call(`api/v5/getCategoryChat${query}`, headers)).toContain(`"name":"${followers}"`)
  // A request without a language gets the last one of its session.
  expect(await call('api/v5/getCategoryChat')).toContain(`"name":"${followers}"`)
})
