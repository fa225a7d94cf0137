import type { Page } from '@playwright/test'
import { aCampaign, aPhoto } from '../service/builders.ts'
import { pictureOf } from '../service/world/pictures.ts'
import type { World } from '../service/world/world.ts'
import { expect, press, scrollUntil, test } from './fixtures.ts'

/** Adds a campaign with photos of all shapes, newer than all others: "Shot 0", "Shot 1" … */
function addCampaign(world: World, count: number) {
  const campaign = aCampaign({ title: 'Shots', hashtags: ['#shots'] })
  const photos = Array.from({ length: count }, (_, index) => {
    const { small, medium, ...size } = pictureOf(['sunrise', 'roof', 'pier', 'autumn', 'jellyfish'][index % 5] ?? '')
    const pictures = { width: size.width, height: size.height, pictureSmall: small, pictureMedium: medium }
    return aPhoto({ campaignId: campaign.id, userId: 11 + (index % 5), message: `Shot ${index} #shots`, ...pictures })
  })
  world.campaigns.push(campaign)
  world.photos.unshift(...photos)
  return campaign
}

const openWall = (page: Page) => page.getByTestId('tab-dashboard').click()

test('the wall goes on for as long as there are photos, below the challenges to vote in', async ({
  app,
  page,
  service,
}) => {
  const pages = () =>
    service.requests.filter(({ path }) => path === '/api/feed/followers').map(({ query }) => query.page)
  await app.open({ user: 'demo@example.com' })
  await openWall(page)
  const challenge = page.getByRole('button', { name: 'Still Water' })
  await expect(challenge).toBeVisible()
  // The next pictures load before they are scrolled into view.
  const pictures = page.getByTestId('feed').locator('img[src*="_w"]')
  await expect.poll(() => pictures.count()).toBeGreaterThan(2)
  await scrollUntil(page, () => expect(pages()).toEqual(['1', '2', '3', '4']))

  await openWall(page) // the second press scrolls to the top
  await page.clock.runFor(1000)
  await challenge.click()
  await expect(page.getByText('Here you can see every challenge in vote phase!')).toBeVisible()
})

test('a star given on the wall is there in the campaign’s gallery, which opens in the middle of a long list', async ({
  app,
  page,
  service,
}) => {
  const { id } = addCampaign(service.world, 40)
  const photo = service.world.photos[1]
  await app.open({ user: 'demo@example.com' })
  await openWall(page)
  const star = page.getByRole('checkbox', { name: 'Stars' })
  await star.nth(1).click()
  await expect.poll(() => photo?.likesCount).toBe(1)

  await app.openScene('campaignDetails', { id })
  const caption = (index: number) => page.getByTestId('gallery').getByText(new RegExp(`^Shot ${index}\\b`))
  const target = page.getByRole('button', { name: 'Shot 30 #shots' })
  await scrollUntil(page, () => expect(target).toBeInViewport({ timeout: 100 }), 500)
  await target.click()
  await page.clock.runFor(1000)
  const place = await caption(30).boundingBox()
  expect(place?.y).toBeGreaterThan(45)
  expect(place?.y).toBeLessThan(150)
  // Every card has the height that the gallery has calculated for it.
  await scrollUntil(page, () => expect(caption(1)).toBeInViewport({ timeout: 100 }), -5000)
  const given = page.getByTestId('gallery').getByRole('checkbox', { name: 'Stars', checked: true })
  await given.click()
  await expect(given).toHaveCount(0)
  await scrollUntil(page, () => expect(caption(39)).toBeInViewport({ timeout: 100 }), 5000)

  await page.goBack()
  await expect(target).toBeVisible()
  await page.goBack()
  await expect(star.nth(1)).toBeInViewport()
  await expect(star.nth(1)).not.toBeChecked()
})

test('a hashtag leads to its campaign’s photos', async ({ app, page, service }) => {
  const { id } = addCampaign(service.world, 1)
  await app.open({ user: 'demo@example.com' })
  await openWall(page)
  await page.getByText('#shots').first().click()
  await expect(page.getByRole('heading', { name: '#shots' })).toBeVisible()
  const feed = page.getByTestId('feed').last()
  await expect(feed.getByText(/^Shot \d/)).toHaveCount(1)
  await expect(feed.getByRole('progressbar')).toHaveCount(0) // nothing more is loading
  const asked = service.requests.findLast(({ path }) => path === '/api/feed/filtered')
  expect(asked?.query).toMatchObject({ campaignId: String(id), requestLocale: 'en' })
})

test('a photo is reported for each of the four reasons', async ({ app, page, service }) => {
  addCampaign(service.world, 4)
  await app.open({ user: 'demo@example.com' })
  await openWall(page)
  const report = page.getByRole('button', { name: 'Report', exact: true })
  const open = async (index: number, reason: string, details: string) => {
    await page.getByRole('button', { name: 'More' }).nth(index).click()
    await press(page.getByText('Report', { exact: true }))
    await press(page.getByText(reason))
    await press(page.getByRole('button', { name: details }))
    await expect(report).toBeDisabled()
  }
  const send = async (photo: number, parameters: object) => {
    await report.click()
    await expect(page.getByText('Thanks for reporting.')).toBeVisible()
    const { path, query } = service.requests.findLast(({ method }) => method === 'POST') ?? {}
    expect({ path, ...query }).toEqual({
      path: `/api/photos/${service.world.photos[photo]?.id}/reported`,
      ...parameters,
    })
    await page.clock.runFor(500)
    await page.getByRole('button', { name: 'Back to photos' }).click()
    await page.clock.runFor(1000)
  }

  await open(0, "It doesn't respect", 'Report a rule')
  await page.getByRole('radio', { name: 'Add frames, texts or logos' }).click()
  await send(0, { select_value: 'BROKEN_RULES_CAMPAIGN', BROKEN_RULES_CAMPAIGN: '["Add frames, texts or logos"]' })

  await open(1, 'It has inappropriate content', 'Add a description')
  await page.getByLabel('Add a description').fill('no')
  await expect(report).toBeDisabled()
  await page.getByLabel('Add a description').fill('bad & ugly?')
  await send(1, { select_value: 'INADEQUATE_CONTENT', INADEQUATE_CONTENT: 'bad & ugly?' })

  await open(2, 'It has been stolen from another user', 'Select a user')
  const user = page.getByPlaceholder('Select the user')
  await user.fill('mi')
  await page.clock.runFor(400)
  await page.getByText('milo.sloane').click()
  await user.press('End')
  await user.press('Backspace')
  await expect(report).toBeDisabled()
  await page.clock.runFor(400)
  await page.getByText('milo.sloane').click()
  await send(2, { select_value: 'BROKEN_RULES_QUELVOR_USER', BROKEN_RULES_QUELVOR_USER: '36' })

  await open(3, 'It is taken from the Internet', 'Add link')
  await page.getByLabel('Add a description').fill('Seen in a shop')
  await send(3, {
    select_value: 'BROKEN_RULES_QUELVOR_URL',
    BROKEN_RULES_QUELVOR_URL: '{"desc":"Seen in a shop","url":null}',
  })
})

test('a guest in a campaign’s gallery is asked to sign in by all but a double tap', async ({ app, page, service }) => {
  const { id } = addCampaign(service.world, 6)
  await app.open({ user: null })
  await expect(page.getByText('Fresh challenges')).toBeVisible()
  await app.openScene('campaignDetails', { id })
  await page.getByRole('button', { name: 'Shot 0 #shots' }).click()
  await page.clock.runFor(1000)
  const gallery = page.getByTestId('gallery')
  await page.mouse.dblclick(175, 300)
  await page.clock.runFor(1000)
  await expect(page.getByRole('dialog')).toHaveCount(0)
  for (const thing of [
    gallery.getByRole('checkbox', { name: 'Stars' }),
    gallery.getByText(/^0 $/),
    gallery.getByText('0 Comments'),
    gallery.getByText('Write a comment'),
    gallery.getByRole('button', { name: 'Follow' }),
    gallery.getByRole('button', { name: 'More' }),
  ]) {
    await thing.first().click()
    await expect(page.getByRole('dialog')).toBeVisible()
    await page.goBack()
    await expect(page.getByRole('dialog')).toHaveCount(0)
    await page.clock.runFor(1000)
  }
  expect(service.requests.filter(({ method }) => method === 'POST')).toEqual([])
})
