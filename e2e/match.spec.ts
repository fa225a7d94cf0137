import type { Page } from '@playwright/test'
import type { RunningService } from '../service/server.ts'
import { expect, test } from './fixtures.ts'

const UPPER = { x: 175, y: 200 }
const LOWER = { x: 175, y: 500 }
const doubleTap = (page: Page, { x, y }: typeof UPPER) => page.mouse.dblclick(x, y)

/** Waits until both pictures of the pair at this place of the campaign's list are shown. */
async function seePair({ world }: RunningService, page: Page, campaignId: number, place: number) {
  const photos = world.photos.filter((photo) => photo.campaignId === campaignId && photo.userId !== 1)
  const pair = photos.slice(2 * place, 2 * place + 2)
  for (const { pictureMedium } of pair)
    await expect(page.locator(`img[src$="${pictureMedium.replace('{service}', '')}"]`).last()).toBeInViewport({
      ratio: 0.9,
    })
  return pair.map(({ id }) => id)
}
const votes = ({ requests }: RunningService) =>
  requests.filter(({ path }) => path.includes('/against/')).map(({ path, query }) => [path.match(/\d+/g), query])

test('after the tutorial, pairs are voted on or skipped until none is left', async ({ app, page, service }) => {
  const { world } = service
  const demo = world.accountOfEmail('demo@example.com')
  Object.assign(demo ?? {}, { votedPhotos: [1, 2, 3, 4], skippedMatches: { 243: 5 } })
  const kept = world.photos.filter(({ campaignId, userId }) => campaignId === 243 && userId !== 1).slice(0, 8)
  world.photos = world.photos.filter((photo) => photo.campaignId !== 243 || kept.includes(photo))
  await app.open({ user: 'demo@example.com' })
  await expect(page.getByText('Fresh challenges')).toBeVisible()
  await app.openScene('campaignDetails', { id: 243 })
  const vote = page.getByRole('button', { name: 'Vote', exact: true }).first()
  await vote.evaluate((button) => button.scrollIntoView({ block: 'end' })) // a narrow visible strip can't be pressed
  await vote.click()

  await page.getByRole('button', { name: 'Start the tutorial' }).click()
  await expect(page.getByText('This is a tutorial!')).toHaveCount(0)
  await page.mouse.click(UPPER.x, UPPER.y)
  await expect(page.getByText('Double tap to vote')).toBeVisible()
  await doubleTap(page, UPPER)
  await page.getByRole('button', { name: 'Continue the tutorial' }).click()
  await page.getByRole('button', { name: '6 Skip' }).click()
  await expect(page.getByText('Use the + button to zoom in.')).toBeVisible()
  await page.getByRole('button', { name: 'Continue the tutorial' }).click()
  expect(votes(service)).toEqual([])
  await page.getByRole('button', { name: 'Start voting!' }).click()

  await seePair(service, page, 243, 0)
  await doubleTap(page, LOWER)
  await expect(page.getByText('You have already voted 5 photos')).toBeVisible()
  await page.getByRole('button', { name: 'Keep voting' }).click()
  await expect(page.getByText('Keep voting')).toHaveCount(0)
  await seePair(service, page, 243, 1)
  await page.getByRole('button', { name: '1 Skip' }).click()
  await expect(page.getByText('Oops, you have run out of Skips!')).toBeVisible()
  await expect(page.getByRole('button', { name: '0 Skip' })).toBeDisabled()
  for (const place of [2, 3]) {
    await seePair(service, page, 243, place)
    await doubleTap(page, UPPER)
  }
  await expect(page.getByText('At the moment there are no photos left to vote')).toBeVisible()
  const ids = kept.map(({ id }) => String(id))
  expect(votes(service)).toEqual([
    [[ids[1], ids[0]], {}],
    [[ids[2], ids[3]], { shuffle: 'true' }],
    [[ids[4], ids[5]], {}],
    [[ids[6], ids[7]], {}],
  ])
  await page.getByRole('button', { name: 'Come back later' }).click()
  await expect(page.getByText('Early or Late?').last()).toBeInViewport()
})

test('while a vote is being sent, a second vote, a skip and a swipe are ignored', async ({ app, page, service }) => {
  await app.open({ user: 'demo@example.com' })
  await expect(page.getByText('Fresh challenges')).toBeVisible()
  await app.openScene('matchVoting', { campaign: { id: 243 } })
  const [first, second] = await seePair(service, page, 243, 0)
  const release = service.hold('/api/match-photos/vote/:id/against/:loser')
  await doubleTap(page, UPPER)
  await doubleTap(page, LOWER)
  await page.getByRole('button', { name: '6 Skip' }).click()
  await page.mouse.move(LOWER.x, LOWER.y)
  await page.mouse.down()
  await page.mouse.move(LOWER.x, 100, { steps: 5 })
  await page.mouse.up()
  await expect.poll(() => votes(service)).toHaveLength(1)
  release()
  await seePair(service, page, 243, 1)
  expect(votes(service)).toEqual([[[String(first), String(second)], {}]])

  // Now a swipe skips.
  await page.mouse.move(LOWER.x, LOWER.y)
  await page.mouse.down()
  await page.mouse.move(LOWER.x, 100, { steps: 5 })
  await page.mouse.up()
  await seePair(service, page, 243, 2)
  await expect(page.getByRole('button', { name: '5 Skip' })).toBeVisible()
})

test('an enlarged photo closes by its minus, and by a tap beside it', async ({ app, page, service }) => {
  await app.open({ user: 'demo@example.com' })
  await expect(page.getByText('Fresh challenges')).toBeVisible()
  await app.openScene('matchVoting', { campaign: { id: 243 } })
  await seePair(service, page, 243, 0)
  const minus = page.getByRole('button', { name: 'Close' }).last()
  for (const close of [() => minus.click(), () => page.mouse.click(20, 640)]) {
    await page.mouse.click(UPPER.x, UPPER.y)
    await expect(page).toHaveURL(/scene=imageFullScreen/)
    await close()
    await expect(page).toHaveURL(/scene=matchVoting/)
  }
})

test('a vote refused for an incomplete profile leads to the profile', async ({ app, page, service }) => {
  await app.open({ user: 'newcomer@example.com' })
  await expect(page.getByText('Fresh challenges')).toBeVisible()
  await app.openScene('matchVoting', { campaign: { id: 105 } })
  await seePair(service, page, 105, 0)
  await doubleTap(page, UPPER)
  await expect(page.getByText('Where are you from?')).toBeVisible()
  await page.getByRole('button', { name: 'Complete your profile' }).click()
  await expect(page.getByText('Edit profile')).toBeVisible()
  expect(votes(service)).toHaveLength(1)
})

test('a guest sees a pair, and is asked to sign in to vote or skip it', async ({ app, page, service }) => {
  await app.open({ user: null })
  await expect(page.getByText('Fresh challenges')).toBeVisible()
  await app.openScene('matchVoting', { campaign: { id: 243 } })
  await seePair(service, page, 243, 0)
  const skip = page.getByRole('button', { name: '6 Skip' })
  for (const act of [() => doubleTap(page, UPPER), () => skip.click()]) {
    await act()
    await expect(page).toHaveURL(/scene=modalauthentication/)
    await page.evaluate(() => window.phone?.back())
    await expect(page).toHaveURL(/scene=matchVoting/)
  }
  expect(votes(service)).toEqual([])
})

test('the next pair is there after a look at another scene, although it came meanwhile', async ({
  app,
  page,
  service,
}) => {
  await app.open({ user: 'demo@example.com' })
  await app.openScene('searchView') // the first time, the scene below stays visible while this one loads
  await expect(page.getByRole('textbox', { name: 'Search' })).toBeVisible()
  await app.openScene('matchVoting', { campaign: { id: 243 } })
  await seePair(service, page, 243, 0)
  const release = service.hold('/api/match-photos/vote/:id/against/:loser')
  await page.mouse.move(LOWER.x, LOWER.y)
  await page.mouse.down()
  await page.mouse.move(LOWER.x, 100, { steps: 5 })
  await page.mouse.up()
  await expect.poll(() => votes(service)).toHaveLength(1)
  await app.openScene('searchView')
  await expect(page.getByRole('button', { name: /Skip$/ })).toBeHidden()
  release()
  await page.clock.runFor(1000)
  await page.evaluate(() => window.phone?.back())
  await seePair(service, page, 243, 1)
  await page.clock.runFor(1000)
  expect(votes(service)).toHaveLength(1)
})
