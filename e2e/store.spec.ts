import type { Page } from '@playwright/test'
import { type AppInBrowser, expect, test } from './fixtures.ts'

async function openStore(app: AppInBrowser, page: Page, user: string | null = 'demo@example.com') {
  await app.open({ user })
  await page.getByTestId('tab-store').click()
}

const redeem = (page: Page) => page.getByRole('button', { name: 'Redeem' }).click()

test('a prize is redeemed once, also when its page is left and opened again meanwhile', async ({
  app,
  page,
  service,
}) => {
  const calls = () => service.requests.filter(({ path }) => path === '/api/v5/redeem')
  const answer = service.hold('/api/v5/redeem')
  await openStore(app, page)
  await page.getByText('Camera strap').click()
  await expect(page.getByText('Your credits: 1840')).toBeVisible()
  const slider = page.getByRole('slider')
  const { x = 0, y = 0, width = 0 } = (await slider.boundingBox()) ?? {}
  await app.swipe([x + 10, y + 20], [x + width - 40, y + 20])
  await expect(page.getByText('Short')).toHaveCount(2)
  await app.swipe([x + width - 40, y + 20], [x + width, y + 20])
  await expect(page.getByText('Long')).toHaveCount(2)

  await redeem(page)
  await page.getByText('Cancel', { exact: true }).click()
  await page.clock.runFor(1000)
  expect(calls()).toEqual([])
  await redeem(page)
  await page.getByRole('button', { name: 'Proceed' }).click({ clickCount: 2 })
  await expect.poll(() => calls().length).toBe(1)
  await page.goBack()
  await page.getByText('Camera strap').click()
  await expect(page.getByRole('progressbar')).toBeVisible()
  await expect(page.getByRole('button', { name: 'Redeem' })).toHaveCount(0)
  answer()
  await page.getByText("You've redeemed your prize!").click()
  await expect(page.getByRole('button', { name: 'Redeem' })).toBeVisible()
  await expect(page.getByText('Your credits: 140')).toBeVisible()
  expect(calls()).toMatchObject([{ query: { entry_id: '2', award_id: '22' }, status: 200 }])
  expect(service.world.accounts[0]?.credits).toBe(140)
})

test('when the answer to a purchase is lost, the balance shows whether it went through', async ({ app, page }) => {
  await openStore(app, page)
  await page.getByText('Coffee for two').click()
  await expect(page.getByText('Your credits: 1840')).toBeVisible()
  await page.route('**/api/v5/redeem?*', async (route) => {
    await route.fetch()
    await page.context().setOffline(true)
    await route.abort()
  })
  await redeem(page)
  await page.getByRole('button', { name: 'Proceed' }).click()
  await expect(page.getByText('No answer came, so this may have gone through.')).toBeVisible()
  await page.context().setOffline(false)
  await page.goBack()
  await expect(page.getByText(/Your credits: (?!1840)/)).toBeVisible()
})

test('a user who may not redeem a prize sees why', async ({ app, page, service }) => {
  Object.assign(service.world.accountOfEmail('demo@example.com') ?? {}, { birthday: '2015-03-01' })
  await openStore(app, page)
  const ask = async (prize: string) => {
    await page.getByText(prize).click()
    await expect(page.getByText('Your credits: 1840')).toBeVisible()
    await redeem(page)
  }
  const leave = async () => {
    await page.clock.runFor(1000)
    await page.getByRole('button', { name: 'Close' }).click()
  }
  await ask('Headphones')
  await page.getByText("You don't have enough credit to redeem this prize").click()
  await leave()
  expect(service.requests.filter(({ path }) => path === '/api/v5/redeem')).toEqual([])

  await ask('Day pack')
  await page.getByRole('button', { name: 'Proceed' }).click()
  await page.getByText('There is no “Day pack” left.').click()
  await leave()

  await ask('Evening at the casino')
  await page.getByRole('button', { name: 'Proceed' }).click()
  await expect(page.getByText('You must be over 18')).toBeVisible()
  await page.getByText('Edit profile').click()
  await expect(page.getByRole('textbox').first()).toBeVisible()
  expect(service.world.accounts[0]?.credits).toBe(1840)
})

test('frozen credits buy nothing, and lead to the campaign that releases them', async ({ app, page, service }) => {
  const release = service.hold('/api/v5/getUserCredits')
  await openStore(app, page, 'frozen@example.com')
  await page.getByText('Coffee for two').click()
  await redeem(page)
  await page.getByRole('button', { name: 'Proceed' }).click() // before the balance has loaded
  const frozen = page.getByText('Your credits have been frozen.')
  await frozen.click()
  await page.clock.runFor(1000)
  release()
  await page.getByRole('button', { name: 'Close' }).click()
  await page.getByText('Upgrade', { exact: true }).click()
  await page.getByText('Converter').click()
  await frozen.waitFor()
  await page.getByText('Go to the challenge').click()
  await expect(page).toHaveURL(/scene=campaignDetails/)
})

test('a guest sees the store and signs in to redeem or convert', async ({ app, page, service }) => {
  service.replaceNext('GET', '/api/v5/getUpgrades', { status: 500 })
  await openStore(app, page, null)
  await page.getByText('Ticket to the exhibition').click()
  await expect(page.getByText('Soon available')).toHaveCount(2)
  await page.getByRole('link', { name: 'terms of the store' }).click()
  await expect(page).toHaveURL(/scene=customWebView/)
  await page.goBack()
  await page.getByRole('button', { name: 'Close' }).click()
  await page.getByText('Coffee for two').click()
  await expect(page.getByText('Your credits: 0')).toBeVisible()
  await redeem(page)
  await expect(page).toHaveURL(/scene=modalauthentication/)
  await page.goBack()
  await page.getByRole('button', { name: 'Close' }).click()

  await page.getByText('Upgrade', { exact: true }).click()
  await page.getByText('An error has occurred. Tap to retry.').click()
  await expect(page.getByText('Early entry')).toBeVisible()
  await page.getByText('Converter').click()
  await expect(page).toHaveURL(/scene=modalauthentication/)
  await page.goBack()

  service.replaceNext('GET', '/api/v5/getStoreList', { status: 500 })
  await page.getByText('Awards').click()
  await page.getByText('An error has occurred. Please reload.').click()
  await expect(page.getByText('Coffee for two')).toBeVisible()
})
