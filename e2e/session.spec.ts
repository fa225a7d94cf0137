import type { Page } from '@playwright/test'
import type { RunningService } from '../service/server.ts'
import { type AppInBrowser, expect, press, tapBeside, test } from './fixtures.ts'

/** Ends the demo account's session in the service. The app notices that when it comes back to the front. */
async function endSession(app: AppInBrowser, page: Page, { world }: RunningService) {
  const account = world.accountOfEmail('demo@example.com')
  if (account) world.expireSessions(account)
  await page.evaluate(() => {
    window.phone?.setState('background')
    window.phone?.setState('active')
  })
  await app.isSignedOut()
}

test.beforeEach(async ({ app, service }) => {
  const account = service.world.accountOfEmail('demo@example.com')
  if (!account) throw new Error('No demo account')
  const session = { internal_token: service.world.openSession(account), user_id: account.id, onBoardingVersion: 0 }
  await app.store('userData', JSON.stringify(session))
})

test('a stored session continues, and ends when the service no longer accepts it', async ({ app, page, service }) => {
  await app.open()
  const status = () => service.requests.filter(({ path }) => path === '/api/v5/checkApplicationStatus')
  await expect.poll(() => status().map((request) => request.status)).toEqual([200])
  expect(await app.stored('userData')).toContain('internal_token')

  await endSession(app, page, service)
  expect(await app.stored('stackKeys')).toBe('["campaignsList"]')
  // The last call of the sign-out is refused, too. It must not start another sign-out.
  const unlinked = service.requests.filter(({ path }) => path === '/api/v5/removeAssociatedUserDevice')
  expect(unlinked).toHaveLength(1)
})

test('the next user sees no data of the last one, not even from late answers', async ({ app, page, service }) => {
  const CHAT = '/api/v5/getChatV2'
  const message = page.getByText('kofi.amane wants to follow you')
  const tab = (name: string) => page.getByRole('tab', { name, exact: true })
  await app.open()
  await page.getByTestId('tab-chat').click()
  await expect(message).toBeVisible()
  const answerLate = service.hold(CHAT)
  const late = page.waitForResponse(`**${CHAT}?*`)
  await tab('Followers').click()
  await expect
    .poll(() => service.requests.some(({ path, query }) => path === CHAT && query.category === '2'))
    .toBe(true)

  await endSession(app, page, service)
  await app.signIn('newcomer@example.com')
  await expect(page.getByRole('dialog')).toHaveCount(0)
  answerLate()
  await (await late).finished()
  const answer = service.hold(CHAT)
  await page.getByTestId('tab-chat').click()
  for (const name of ['Followers', 'All']) {
    await tab(name).click()
    await expect(tab(name)).toHaveAttribute('aria-selected', 'true')
    await expect(message).toHaveCount(0)
  }
  answer()
  await expect(page.getByText('No messages yet').last()).toBeVisible()
})

test('the browser’s back key opens no scene of a user who has signed out', async ({ app, page, service }) => {
  await app.open()
  await page.getByTestId('tab-store').click()
  await app.openScene('changeEmail')
  await expect(page.getByText('New Email Address')).toBeVisible()
  await endSession(app, page, service)
  const explore = page.getByRole('tab', { name: 'Explore', selected: true })
  await expect(explore).toBeVisible()
  await page.goBack()
  await expect(page).toHaveURL(/scene=campaignsList/)
  await expect(explore).toBeVisible()
})

test('an account about to be deleted gets one message, however many calls are refused, and can be restored', async ({
  app,
  page,
  service,
}) => {
  const SECTION = '/api/campaigns/feed/:feed/:section'
  const title = 'Deleted soon'
  service.replaceNext('GET', SECTION, { status: 401, body: { type: 'Pending Delete', title } }, 10)
  await app.open()
  await expect.poll(() => service.requests.filter(({ status }) => status === 401).length).toBe(10)
  const notice = page.getByText(title)
  await press(page.getByText('Restore'))
  const restored = page.getByText('Account reactivated')
  await expect(restored).toBeVisible()
  await expect(notice).toHaveCount(0)
  await tapBeside(restored)
  await expect(page).toHaveURL(/scene=campaignsList/)
})

test('signing out or in on one page of the browser does so on all pages', async ({ app, page }) => {
  await app.open()
  await page.getByTestId('tab-userProfile').waitFor()
  const second = await page.context().newPage()
  const picture = () => second.getByTestId('tab-userProfile').locator('img')
  await second.goto(page.url())
  await expect(picture()).toHaveAttribute('src', /fox/)
  await app.signOut()
  await expect(picture()).toHaveCount(0)
  await app.signIn('newcomer@example.com')
  await expect(picture()).toHaveAttribute('src', /rabbit/)
  expect(await app.stored('userData')).toContain('newcomer')
})
