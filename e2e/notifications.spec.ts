import type { Page } from '@playwright/test'
import type { RunningService } from '../service/server.ts'
import { sendMessage } from '../service/world/pushMessages.ts'
import { goToStep } from '../service/world/workflow.ts'
import { type AppInBrowser, expect, press, test } from './fixtures.ts'

const DEMO = 'demo@example.com'

const banner = (page: Page) => page.getByRole('alert')

/** Opens the app and waits until the service can reach the demo account's device. */
async function openReachable(app: AppInBrowser, service: RunningService) {
  await app.open({ user: DEMO })
  await expect.poll(() => service.world.accountOfEmail(DEMO)?.devices.length).toBe(1)
}

/** Moves the entry to its next step, and returns the message that its author gets. */
function takeStep({ world, pushes }: RunningService, step: Parameters<typeof goToStep>[2]) {
  const photo = world.photo(992)
  if (photo) goToStep(world, photo, step)
  return pushes.sent.at(-1)?.message.data ?? {}
}

test('an entry’s author is notified of each step: in the app, in the tray, and with the app closed', async ({
  app,
  page,
  service,
}) => {
  service.world.settings.workflowStep = 3600_000
  await openReachable(app, service)
  await app.pressBanner(
    () => takeStep(service, 'publish_photo'),
    async (shown) => {
      await expect(shown).toContainText('has passed: publish it now!')
      await shown.click()
    },
  )
  await expect(page).toHaveURL(/scene=workflowPhoto/)
  await expect(page.getByText('Photo approved!')).toBeVisible()
  await expect(banner(page)).toBeHidden()

  // The entry's own screen opens without a tap.
  takeStep(service, 'searching_photo')
  await expect(page.getByText('Photo publication in verifying status')).toBeVisible()
  await expect(banner(page)).toContainText('We are looking')

  await page.evaluate(() => window.phone?.setState('background'))
  takeStep(service, 'approved_photo')
  const tray = () => page.evaluate(() => window.phone?.notifications.map(({ title, body }) => [title, body]))
  await expect.poll(tray).toEqual([['Quelvor', expect.stringContaining('has been approved')]])
  await page.evaluate(() => window.phone?.notifications[0]?.tap())
  await expect(page).toHaveURL(/scene=campaignApproved/)
  expect(await tray()).toEqual([])

  const data = takeStep(service, 'not_founded_photo')
  await app.open({ user: DEMO, phone: { tap: JSON.stringify(data) } })
  await expect(page).toHaveURL(/scene=workflowPhoto/)
})

test('the banner follows the finger, and leaves after a swipe or by itself', async ({ app, page, service }) => {
  await openReachable(app, service)
  const account = service.world.accountOfEmail(DEMO)
  const send = (kind: string) => account && sendMessage(service.world, account, kind)

  send('follow')
  await expect(banner(page)).toContainText('nadia.ferro follows you')
  await page.clock.runFor(1500)
  await app.swipe([170, 75], [170, 300])
  await page.clock.runFor(1900)
  await expect(banner(page)).toBeInViewport({ ratio: 1 })
  await app.swipe([170, 75], [170, 30])
  await expect(banner(page)).toBeHidden()

  // After the swipe, the next banner appears as usual. Another message doesn't make it stay longer.
  send('week')
  await expect(banner(page)).toBeInViewport({ ratio: 1 })
  send('campaign')
  await expect(banner(page)).toContainText('is open: take part!')
  await page.clock.runFor(5000)
  await expect(banner(page)).toBeHidden()
  await expect(page).toHaveURL(/scene=campaignsList/)
})

test('a campaign opens above the post that is being written for it', async ({ app, page, service }) => {
  await openReachable(app, service)
  await app.openScene('campaignDetails', { id: 101 })
  await page.getByText('Join the discussion').click()
  await page.getByText('Write something').click()
  await press(page.getByText('Ok', { exact: true }))
  const post = page.getByLabel('What do you want to tell us?')
  await post.fill('Half a')
  const account = service.world.accountOfEmail(DEMO)
  await app.pressBanner(() => account && sendMessage(service.world, account, 'campaign'))
  await expect(page).toHaveURL(/scene=campaignDetails/)
  await page.goBack()
  await expect(post).toHaveValue('Half a')
  await expect(post).toBeInViewport()
})

test('a guest who taps an old notification', async ({ app, page }) => {
  const tap = (type: string, campaign_id = '') => JSON.stringify({ type, campaign_id })
  await app.open({ user: null, phone: { tap: tap('5') } })
  await expect(page).toHaveURL(/scene=modalauthentication/)
  await app.open({ user: null, phone: { tap: tap('1', '101') } })
  await expect(page).toHaveURL(/scene=campaignDetails/)
})

test('a message leads to its category in the centre, where requests are answered', async ({ app, page, service }) => {
  const tab = (name: string) => page.getByRole('tab', { name, exact: true })
  const hasDot = (name: string) =>
    tab(name).evaluate((head) =>
      [...head.querySelectorAll('*')].some((part) => getComputedStyle(part).backgroundColor === 'rgb(244, 39, 87)'),
    )
  const unread = page.getByTestId('tab-chat').getByText(/^\d+$/)

  // Each category has one unread notification, and now one more.
  await openReachable(app, service)
  await expect(unread).toHaveText('3')
  const account = service.world.accountOfEmail(DEMO)
  await app.pressBanner(
    () => account && sendMessage(service.world, account, 'friends'),
    async (shown) => {
      await expect(unread).toHaveText('4')
      await shown.dblclick() // the second tap must not choose the tab below
    },
  )
  await expect(page.getByText('kofi.amane wants to follow you')).toBeVisible()
  await expect(tab('Followers')).toHaveAttribute('aria-selected', 'true')
  await expect(tab('Followers')).toBeInViewport({ ratio: 0.9 })
  await expect(unread).toHaveText('2')
  expect(await Promise.all(['Communications', 'Campaigns', 'Followers'].map(hasDot))).toEqual([true, true, false])
  await tab('Campaigns').click()
  await expect(unread).toHaveText('1')
  await tab('All').click()
  await expect(unread).toBeHidden()
  expect(await hasDot('Communications')).toBe(false)

  await tab('Followers').click()
  const answer = (name: string, text: string) =>
    page
      .getByTestId('messages')
      .getByText(name)
      .locator('xpath=ancestor::*[.//text()="Accept"][1]')
      .getByText(text)
      .click()
  await answer('kofi.amane', 'Accept')
  await answer('bea.holm', 'Reject')
  await expect(page.getByText('Accept', { exact: true })).toHaveCount(0)
  const answers = () =>
    service.requests
      .filter(({ path }) => path === '/api/v5/confirmFollowerUser')
      .map(({ query, status }) => [query.id, query.confirm, status])
  await expect.poll(answers).toEqual([
    ['18', '0', 200],
    ['27', '-1', 200],
  ])
})

test('a message that came in the background counts until it is read, also where the centre is open already', async ({
  app,
  page,
  service,
}) => {
  const unread = page.getByTestId('tab-chat').getByText(/^\d+$/)
  const tab = (name: string) => page.getByRole('tab', { name, exact: true })
  const account = () => service.world.accountOfEmail(DEMO)
  const receive = async (kind: string) => {
    await page.evaluate(() => window.phone?.setState('background'))
    const demo = account()
    if (demo) sendMessage(service.world, demo, kind)
    await expect.poll(() => page.evaluate(() => window.phone?.notifications.length)).toBe(1)
  }
  const comeBack = () => page.evaluate(() => window.phone?.setState('active'))

  await openReachable(app, service)
  await page.getByTestId('tab-chat').click()
  await expect(unread).toBeHidden()
  await tab('Communications').click()
  await page.getByTestId('tab-campaignsList').click()

  await receive('campaign')
  await comeBack()
  await expect(unread).toHaveText('1')
  await page.getByTestId('tab-chat').click()
  await expect(tab('Communications')).toHaveAttribute('aria-selected', 'true')
  await expect(unread).toHaveText('1')
  await tab('Campaigns').click()
  await expect(unread).toBeHidden()

  // The open list shows the next one at once.
  await receive('official')
  await comeBack()
  await expect(
    page
      .getByTestId('messages')
      .getByText(/^Quelvor.*has opened/)
      .first(),
  ).toBeVisible()
  await expect.poll(() => account()?.unread).toBe(0)
  await expect(unread).toBeHidden()

  await receive('week')
  await page.evaluate(() => window.phone?.notifications[0]?.tap())
  await expect(tab('Communications')).toHaveAttribute('aria-selected', 'true')
  await expect.poll(() => account()?.unread).toBe(0)
  await expect(unread).toBeHidden()
})

test('notifications that failed to load are loaded when the centre is opened again', async ({ app, page, service }) => {
  const [categories, messages] = ['/api/v5/getCategoryChat', '/api/v5/getChatV2']
  const enter = async () => {
    await page.getByTestId('tab-campaignsList').click()
    await page.getByTestId('tab-chat').click()
  }
  for (const path of [categories, messages]) service.replaceNext('GET', path, { status: 500 })
  await app.open({ user: DEMO })
  for (const path of [categories, messages]) {
    const refusal = page.waitForResponse((response) => response.url().includes(path))
    await enter()
    await (await refusal).finished()
    await expect(page.getByText('Try again', { exact: true })).toBeVisible()
  }
  await enter()
  await expect(page.getByText('kofi.amane wants to follow you')).toBeVisible()
})

test('the centre loads page by page, and again when it is pulled down', async ({ app, page, service }) => {
  const pages = () =>
    service.requests.filter(({ path }) => path === '/api/v5/getChatV2').map(({ query }) => query.page ?? '1')
  await app.open({ user: DEMO })
  await page.getByTestId('tab-chat').click()
  const old = page.getByText('News [today]: read our blog')
  await expect(async () => {
    await page.getByTestId('messages').evaluate((list) => list.scrollBy(0, 400))
    await expect(old).toBeInViewport({ timeout: 500 })
  }).toPass()
  expect(pages().slice(0, 2)).toEqual(['1', '2'])

  await old.getByRole('link', { name: 'mira.hollis' }).click()
  await expect(page).toHaveURL(/scene=otherProfile/)
  await page.goBack()
  await page.getByTestId('tab-chat').click() // scrolls to the top
  await expect.poll(() => page.getByTestId('messages').evaluate((list) => list.scrollTop)).toBe(0)
  const before = pages().length
  await app.swipe([170, 200], [170, 400])
  await expect.poll(() => pages().slice(before)[0]).toBe('1')
})
