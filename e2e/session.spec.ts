import { expect, test } from './fixtures.ts'

test.beforeEach(async ({ app, service }) => {
  const account = service.world.accountOfEmail('demo@example.com')
  if (!account) throw new Error('No demo account')
  const session = { internal_token: service.world.openSession(account), user_id: account.id, onBoardingVersion: 0 }
  await app.store('userData', JSON.stringify(session))
})

test('a stored session goes on, and ends when the service no longer knows it', async ({ app, page, service }) => {
  await app.open()
  const status = () => service.requests.filter(({ path }) => path === '/api/v5/checkApplicationStatus')
  await expect.poll(() => status().map((request) => request.status)).toEqual([200])
  expect(await app.stored('userData')).toContain('internal_token')

  const account = service.world.accountOfEmail('demo@example.com')
  if (account) service.world.expireSessions(account)
  await page.evaluate(() => {
    window.phone?.setState('background')
    window.phone?.setState('active')
  })
  await expect.poll(() => app.stored('userData')).toBe('{"onBoardingVersion":0}')
  expect(await app.stored('stackKeys')).toBe('["campaignsList"]')
  // The sign-out's own last call is refused, too, and must not start another one.
  const unlinked = service.requests.filter(({ path }) => path === '/api/v5/removeAssociatedUserDevice')
  expect(unlinked).toHaveLength(1)
})
