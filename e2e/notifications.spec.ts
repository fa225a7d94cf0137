import type { Page } from '@playwright/test'
import type { RunningService } from '../service/server.ts'
import { sendMessage } from '../service/world/pushMessages.ts'
import { goToStep } from '../service/world/workflow.ts'
import { type AppInBrowser, expect, test } from './fixtures.ts'

const DEMO = 'demo@example.com'

const banner = (page: Page) => page.getByRole('alert')

/** The demo account's device can be reached. */
async function openReachable(app: AppInBrowser, service: RunningService) {
  await app.open({ user: DEMO })
  await expect.poll(() => service.world.accountOfEmail(DEMO)?.devices.length).toBe(1)
}

/** Sends the entry to its next step, and answers the message that its author gets. */
function takeStep({ world, pushes }: RunningService, step: Parameters<typeof goToStep>[2]) {
  const photo = world.photo(992)
  if (photo) goToStep(world, photo, step)
  return pushes.sent.at(-1)?.message.data ?? {}
}

test('an entry’s author is told each step: in the app, in the tray, and with the app closed', async ({
  app,
  page,
  service,
}) => {
  service.world.settings.workflowStep = 3600_000
  await openReachable(app, service)
  takeStep(service, 'publish_photo')
  await expect(banner(page)).toContainText('has passed: publish it now!')
  await banner(page).click()
  await expect(page).toHaveURL(/scene=workflowPhoto/)
  await expect(page.getByText('Photo approved!')).toBeVisible()
  await expect(banner(page)).toBeHidden()

  // The entry's own screen follows without a tap.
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

test('the banner follows the finger, goes when it is swiped away, and by itself', async ({ app, page, service }) => {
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

  // The next one comes as if nothing had been, and isn't kept up by one that follows it.
  send('week')
  await expect(banner(page)).toBeInViewport({ ratio: 1 })
  send('campaign')
  await expect(banner(page)).toContainText('is open: take part!')
  await page.clock.runFor(5000)
  await expect(banner(page)).toBeHidden()
  await expect(page).toHaveURL(/scene=campaignsList/)
})

test('a guest who taps an old notification', async ({ app, page }) => {
  const tap = (type: string, campaign_id = '') => JSON.stringify({ type, campaign_id })
  await app.open({ user: null, phone: { tap: tap('5') } })
  await expect(page).toHaveURL(/scene=modalauthentication/)
  await app.open({ user: null, phone: { tap: tap('1', '101') } })
  await expect(page).toHaveURL(/scene=campaignDetails/)
})
