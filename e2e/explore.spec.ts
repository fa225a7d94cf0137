import type { Page } from '@playwright/test'
import { expect, test } from './fixtures.ts'

async function pullDown(page: Page) {
  await page.mouse.move(175, 200)
  await page.mouse.down()
  await page.mouse.move(175, 400, { steps: 5 })
  await page.mouse.up()
}

test('from the explore tab to all campaigns of a row, and back', async ({ app, page, service }) => {
  service.world.addCampaigns(120)
  await app.open({ user: null })
  await expect(page.getByText('Last Light on the Pier')).toBeVisible()
  await page.getByRole('button', { name: 'Fresh challenges' }).click()
  await expect(page.getByRole('button', { name: 'Back', exact: true })).toBeVisible()
  await expect(page.getByText('The Colour Red').last()).toBeVisible()

  // More pages load as the end of the list comes near.
  const pages = () => service.requests.flatMap(({ query }) => query.page ?? [])
  await page.mouse.move(175, 400)
  await expect
    .poll(async () => {
      await page.mouse.wheel(0, 2000)
      return pages()
    })
    .toContain('2')

  await page.getByRole('button', { name: 'Back', exact: true }).click()
  await expect(page.getByRole('button', { name: 'Fresh challenges' })).toBeVisible()
  await page.clock.runFor(500)
  await page.getByRole('heading', { name: 'Fresh challenges' }).click()
  await expect(page.getByRole('button', { name: 'Back', exact: true })).toBeVisible()
})

test('the favourites are listed for their user', async ({ app, page, service }) => {
  const account = service.world.accountOfEmail('demo@example.com')
  if (account) account.favourites = [103]
  await app.open({ user: 'demo@example.com' })
  await expect(page.getByText('Last Light on the Pier')).toBeVisible()
  await app.openScene('campaignFeedSection', {
    title: 'Favourites',
    forcedApiUrl: '/api/campaigns/feed/favourites',
  })
  const cards = page.getByTestId('campaigns').getByRole('link')
  await expect(cards).toHaveText([/Autumn Underfoot/])
  await cards.click()
  await expect(page.getByText('Look down. The best colours')).toBeVisible()
})

test('an upgrade whose price has changed is bought at the new price', async ({ app, page, service }) => {
  await app.open({ user: 'demo@example.com' })
  await expect(page.getByText('Last Light on the Pier')).toBeVisible()
  await app.openScene('campaignFeedSection', { title: 'With a reward', templateId: 7, sectionId: 3 })
  const upgrades = page.getByTestId('campaigns').getByRole('button', { name: 'Upgrade' })
  await expect(upgrades).toBeVisible()
  const [upgrade] = service.world.campaign(110)?.upgrades ?? []
  if (upgrade) upgrade.price = 11

  await upgrades.click()
  await page.getByRole('button', { name: /^Early entry.*8$/ }).click()
  await page.getByRole('button', { name: 'Confirm' }).click()
  await expect(page.getByText('The updated price is 11')).toBeVisible()
  await page.getByRole('button', { name: 'Confirm' }).click()
  await expect(page.getByText('"Early entry" is yours for Salt in the Air.')).toBeVisible()
  await page.getByRole('button', { name: 'Wonderful' }).click()
  await upgrades.click()
  await expect(page.getByRole('button', { name: /^Early entry.*11$/ })).toBeVisible()
})

test('the rows stay in their place when the best of the week arrive', async ({ app, page, service }) => {
  const release = service.hold('/api/ranking/top')
  await app.open({ user: null })
  const row = page.getByRole('heading', { name: 'Fresh challenges' })
  await expect(row).toBeVisible()
  const before = await row.boundingBox()
  release()
  await expect(page.getByText('Best of the week')).toBeVisible()
  expect((await row.boundingBox())?.y).toBeCloseTo(before?.y ?? 0, 0)
})

test('pulling the explore tab down loads it again', async ({ app, page, service }) => {
  await app.open({ user: null })
  await expect(page.getByText('Last Light on the Pier')).toBeVisible()
  service.world.feed.headerCampaign = 103
  await pullDown(page)
  await expect(page.getByText('Autumn Underfoot').first()).toBeVisible()
})

test('a feed that could not be loaded comes with the next pull', async ({ app, page, service }) => {
  service.replaceNext('GET', '/api/campaigns/feed', { status: 500 })
  await app.open({ user: null })
  await expect(page.getByRole('tablist')).toBeVisible()
  await pullDown(page)
  await expect(page.getByText('Last Light on the Pier')).toBeVisible()
})

test('a finger on a lone card moves the page', async ({ app, page }) => {
  await app.open({ user: 'demo@example.com' })
  const card = page.getByRole('link', { name: /Somebody Is Waiting/ })
  await card.scrollIntoViewIfNeeded()
  const before = await card.boundingBox()
  const y = (before?.y ?? 0) + 50
  await app.swipe([175, y], [175, y - 200])
  await expect.poll(async () => (await card.boundingBox())?.y).toBeLessThan((before?.y ?? 0) - 100)
})

test('a swipe to the side over a list doesn’t leave the app', async ({ app, page }) => {
  await app.open({ user: null })
  await expect(page.getByText('Last Light on the Pier')).toBeVisible()
  await app.swipe([60, 200], [320, 200])
  await page.getByRole('tab', { name: 'Prizes' }).click()
  await expect(page.getByRole('tab', { name: 'Prizes', selected: true })).toBeVisible()
})

test('a list that is still scrolling when a scene covers it keeps its position', async ({ app, page }) => {
  await app.open({ user: 'demo@example.com' })
  const card = page.getByRole('link', { name: /Your Morning Table/ })
  const participate = page.getByRole('button', { name: 'Participate', exact: true })
  await page.mouse.move(175, 400)
  await expect(async () => {
    await page.mouse.wheel(0, 300)
    await expect(card).toBeVisible({ timeout: 200 })
  }).toPass()
  for (const isMoving of [false, true]) {
    await card.evaluate(async (link: HTMLElement, moves: boolean) => {
      if (moves) link.scrollIntoView()
      for (let frame = 0; frame < 2; frame++) await new Promise(requestAnimationFrame)
      link.click()
    }, isMoving)
    await expect(participate).toBeVisible()
    await page.clock.runFor(1000)
    await page.goBack()
    await expect(participate).toHaveCount(0)
  }
  await expect(page.getByRole('heading', { name: 'Explore' })).toHaveCSS('color', 'rgb(51, 53, 65)') // on a white bar
})

test('a row that another scene covers during a swipe has arrived at a card afterwards', async ({ app, page }) => {
  await app.open({ user: 'demo@example.com' })
  const row = page.getByRole('heading', { name: 'Fresh challenges' })
  await expect(row).toBeVisible()
  await app.openScene('searchView') // the first time, the scene below stays visible while this one loads
  await expect(row).toBeHidden()
  await page.evaluate(() => window.phone?.back())
  await row.evaluate((heading) => heading.scrollIntoView())
  const author = page.getByRole('button', { name: 'paolo.vieri' }).first() // of the second card
  const { x, y } = (await author.boundingBox()) ?? { x: 0, y: 0 }
  expect(x).toBeGreaterThan(300)
  await app.swipe([280, y + 50], [80, y + 50])
  await app.openScene('searchView')
  await expect(row).toBeHidden()
  await page.evaluate(() => window.phone?.back())
  await expect.poll(async () => Math.round((await author.boundingBox())?.x ?? 0)).toBe(16)
})
