import type { Page } from '@playwright/test'
import { aPhoto } from '../service/builders.ts'
import { expect, tapBeside, test } from './fixtures.ts'

const DEMO = 'demo@example.com'
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).last()
const tab = (page: Page, name: string) => page.getByRole('tab', { name }).last()
const bar = (page: Page, title: string) => page.getByRole('heading', { name: title, exact: true }).last()

/** Scrolls the list in the middle of the screen until the text is in view. */
async function scrollTo(page: Page, text: string) {
  await page.mouse.move(175, 450)
  await expect(async () => {
    await page.mouse.wheel(0, 600)
    await expect(page.getByText(text, { exact: true }).last()).toBeInViewport({ timeout: 300 })
  }).toPass()
}

test('the best of the week lead to the rankings, to a whole ranking and to the user’s place in it', async ({
  app,
  page,
  service,
}) => {
  const asked = () => service.requests.filter(({ path }) => path === '/api/ranking/top').length
  await app.open({ user: DEMO })
  await expect(page.getByText('Best of the week')).toBeVisible()
  // Pulling the list down reloads only the campaigns.
  service.world.feed.headerCampaign = 103
  await app.swipe([175, 200], [175, 400])
  await expect(page.getByText('Autumn Underfoot').first()).toBeVisible()
  expect(asked()).toBe(1)

  await button(page, 'See all ranks').click()
  await expect(bar(page, 'Rank')).toBeVisible()
  await expect(button(page, /^1\. otis\.brandt, 190$/)).toBeVisible()
  await tab(page, 'Daily').click()
  await button(page, 'Quelvor Power').click()
  await expect(bar(page, 'Daily rank')).toBeVisible()
  await page.goBack()
  await tab(page, 'Weekly').click()
  await button(page, 'Social Power').click()

  await expect(bar(page, 'Weekly rank')).toBeVisible()
  await expect(page.getByText('Your position')).toBeVisible()
  await scrollTo(page, '48')
  await page.mouse.wheel(0, -9000)
  await button(page, /^5 demo/).click()
  await expect(page.getByTestId('tab-userProfile')).toHaveAttribute('aria-selected', 'true')
})

test('a user who hasn’t linked a network can do so from its ranking', async ({ app, page }) => {
  await app.open({ user: DEMO })
  await app.openScene('listRanking', { time: 'daily', typology: 'tiktok', title: 'Daily rank' })
  await page.getByText('Link TikTok').click()
  await expect(bar(page, 'Account')).toBeVisible()
})

test('a link opens a competition, where the user’s place stays in view', async ({ app, page, service }) => {
  await app.open({ user: DEMO })
  await expect(page.getByTestId('tab-campaignsList')).toBeVisible()
  service.replaceNext('GET', '/api/campaigns/:id/generalRanking', { status: 500 })
  await page.evaluate(() => window.phone?.openLink('quelvor://app/tournament/7'))
  await button(page, 'Try again').click()
  const own = page.getByText('Your position', { exact: true })
  await expect(own).toBeVisible()
  await scrollTo(page, '41')
  await expect(own).toBeInViewport()
  await expect(page.getByText('General Rank', { exact: true })).not.toBeInViewport()
  await page.goBack()
  await expect(own).toHaveCount(0)

  await page.evaluate(() => window.phone?.openLink('quelvor://app/tournament/8'))
  await button(page, 'Go to the challenge').click()
  await expect(page.getByTestId('tab-campaignsList')).toBeVisible()
})

test('the user’s performances, week by week and month by month', async ({ app, page, service }) => {
  const latest = () => {
    const { week, month, year } =
      service.requests.findLast(({ path }) => path === '/api/users/userPerformance')?.query ?? {}
    return { week, month, year }
  }
  const { campaigns, photos } = service.world
  const campaignId = campaigns.find(({ status, isChallenge }) => status === 'active' && !isChallenge)?.id
  photos.push(aPhoto({ userId: 1, campaignId, approvalDate: '2027-03-30 10:00:00' }))
  const release = service.hold('/api/users/userPerformance')
  await app.open({ user: DEMO, time: '2027-03-31T12:00:00' })
  await app.openScene('performances')
  await expect(page.getByText('Days of inspiration')).toBeVisible()
  await expect.poll(latest).toEqual({ week: '13', month: '3', year: '2027' })

  // A new result is first shown locked, then unlocked.
  await page.clock.pauseAt('2027-03-31T13:00:00')
  release()
  const unlocked = page.getByText('Approved')
  const opacity = () => unlocked.locator('..').evaluate((element) => getComputedStyle(element).opacity)
  await expect.poll(opacity).toBe('0')
  await page.clock.resume()
  await expect.poll(opacity).toBe('1')

  await button(page, '22-28 March 2027').click()
  await button(page, '15-21 March 2027').click()
  await expect.poll(latest).toEqual({ week: '11', month: '3', year: '2027' })

  await tab(page, 'Monthly').click()
  await expect(unlocked).toBeAttached()
  await button(page, "What's hiding in there?").click()
  await tapBeside(page.getByText(/^Something TOP SECRET/))
  for (const month of ['February 2027', 'January 2027', 'December 2026']) await button(page, month).click()
  await expect(button(page, 'November 2026')).toBeDisabled()
  await expect.poll(latest).toEqual({ month: '12', year: '2026' })
})
