import type { Locator, Page } from '@playwright/test'
import type { RunningService } from '../service/server.ts'
import { expect, pagesAtRest, test } from './fixtures.ts'

const MIDDLE = { x: 175, y: 350 }
const doubleTap = (page: Page) => page.mouse.dblclick(MIDDLE.x, MIDDLE.y)

async function drag(page: Page, x: number, y: number) {
  await page.mouse.move(MIDDLE.x, MIDDLE.y)
  await page.mouse.down()
  await page.mouse.move(MIDDLE.x + x, MIDDLE.y + y, { steps: 5 })
  await page.mouse.up()
}

/** Leaves the campaign only `count` entries, none of them by the demo account. */
function shorten({ world }: RunningService, campaignId: number, count: number) {
  const entries = world.photos.filter((photo) => photo.campaignId === campaignId && photo.userId !== 1).slice(0, count)
  world.photos = world.photos.filter((photo) => photo.campaignId !== campaignId || entries.includes(photo))
  return world.campaign(campaignId)
}

/** All videos in the page: their addresses, whether they play, and their positions. */
const videos = (page: Page) =>
  page
    .locator('video')
    .evaluateAll((all: HTMLVideoElement[]) => all.map(({ src, paused, currentTime }) => ({ src, paused, currentTime })))
const playing = async (page: Page) => (await videos(page)).filter(({ paused }) => !paused)
const nowPlaying = async (page: Page) => {
  await expect.poll(async () => (await playing(page)).length).toBe(1)
  return (await playing(page))[0] ?? { src: '', currentTime: 0 }
}

const marks = ({ requests }: RunningService) =>
  requests.filter(({ path }) => path.includes('/userPhotoView/')).map(({ method }) => method)

/** The ids of the photos for which the app has sent a vote. */
const votes = ({ requests }: RunningService) =>
  requests.flatMap(({ path }) => /^\/api\/match-photos\/vote\/(\d+)$/.exec(path)?.[1] ?? [])

test('one video plays at a time, from its beginning, and pauses during a long press or out of view', async ({
  app,
  page,
  service,
}) => {
  const campaign = shorten(service, 253, 3)
  await app.open({ user: 'demo@example.com' })
  await expect(page.getByText('Fresh challenges')).toBeVisible()
  await app.openScene('videoGallery', { campaign })
  await expect(page.getByText('Swipe up to see the content.')).toBeVisible()
  await expect.poll(() => videos(page)).toHaveLength(2)
  expect(await playing(page)).toEqual([])
  await page.getByRole('button', { name: 'Continue' }).click()
  await page.getByRole('button', { name: 'Continue' }).click()

  const first = await nowPlaying(page)
  await drag(page, 0, -200)
  await expect.poll(async () => (await nowPlaying(page)).src).not.toBe(first.src)
  expect((await videos(page)).find(({ src }) => src === first.src)).toEqual({ ...first, paused: true, currentTime: 0 })
  await expect.poll(() => marks(service)).toEqual(['POST'])

  const { src } = await nowPlaying(page)
  await expect(page.locator(`video[src="${src}"]`)).toBeInViewport({ ratio: 1 })
  await page.mouse.move(MIDDLE.x, MIDDLE.y)
  await page.mouse.down()
  await expect.poll(() => playing(page)).toEqual([])
  const [, held] = await videos(page)
  await page.mouse.up()
  const second = await nowPlaying(page)
  expect(second.currentTime).toBeGreaterThanOrEqual(held?.currentTime ?? 99)

  // When the video is out of view, it pauses at its position.
  await app.openScene('searchView')
  await expect.poll(() => playing(page)).toEqual([])
  expect((await videos(page))[1]?.currentTime).toBeGreaterThan(0)
  await page.evaluate(() => window.phone?.back())
  expect(await nowPlaying(page)).toMatchObject({ src: second.src })
  await expect(page.locator(`video[src="${second.src}"]`)).toBeInViewport({ ratio: 0.9 })
})

test('a long caption unfolds below the buttons of its video, and scrolls', async ({ app, page, service }) => {
  const campaign = shorten(service, 253, 1)
  const [photo] = service.world.photos.filter(({ campaignId }) => campaignId === 253)
  Object.assign(campaign ?? {}, { hasStartedRandomRanking: false })
  Object.assign(photo ?? {}, { message: 'Up on the hill with all of you. '.repeat(60) })
  await app.open({ user: 'demo@example.com' })
  await expect(page.getByText('Fresh challenges')).toBeVisible()
  await app.openScene('videoGallery', { photoId: photo?.id })
  const caption = page.getByText('Up on the hill')
  const edges = async (of: Locator) => {
    const { y, height } = (await of.boundingBox()) ?? { y: Number.NaN, height: 0 }
    return { top: y, bottom: y + height }
  }
  await caption.click()
  const comments = await edges(page.getByRole('button', { name: /^Comments/ }))
  expect((await edges(page.getByText('hours ago'))).top).toBeGreaterThan(comments.bottom)

  const comment = page.getByText('Write a comment')
  const bar = await edges(comment)
  expect((await edges(caption)).bottom).toBeGreaterThan(bar.top)
  await page.mouse.move(100, 550)
  await page.mouse.wheel(0, 2000)
  await expect.poll(async () => (await edges(caption)).bottom).toBeLessThan(bar.top)
  expect(await edges(comment)).toEqual(bar) // no page was turned
})

test('photos are voted one by one to the last, and then once more from the first', async ({ app, page, service }) => {
  const campaign = shorten(service, 233, 3)
  await app.open({ user: 'demo@example.com' })
  await expect(page.getByText('Fresh challenges')).toBeVisible()
  await app.openScene('paginatedPhotoGallery', { campaign })
  await page.getByRole('button', { name: 'Continue' }).click()
  await page.getByRole('button', { name: 'Continue' }).click()

  const vote = page.getByRole('checkbox', { name: 'Vote', checked: false })
  await expect(vote).toBeInViewport()
  const place = await vote.boundingBox()
  await page.mouse.click(MIDDLE.x, MIDDLE.y)
  await expect(page.getByText('Double tap to vote')).toBeVisible()
  await doubleTap(page)
  await expect(vote).toHaveCount(0)
  await expect.poll(() => vote.boundingBox()).toEqual(place)
  await vote.getByText('Vote').dblclick()
  await expect(vote).toHaveCount(0)
  await expect.poll(() => vote.boundingBox()).toEqual(place)
  await doubleTap(page)
  const restart = page.getByRole('button', { name: 'Start over' })
  await expect(restart).toBeInViewport({ ratio: 1 })
  const voted = votes(service)
  expect(new Set(voted).size).toBe(3)
  expect(voted).toHaveLength(3) // none was taken back
  await expect.poll(() => marks(service)).toEqual(['POST', 'POST', 'POST'])

  // After a failed request the button is shown again.
  service.replaceNext('DELETE', '/api/photos/userPhotoView/:id', { status: 500 })
  await restart.click()
  await expect.poll(() => marks(service).at(-1)).toBe('DELETE')
  await page.clock.runFor(500)
  await restart.click()
  await expect(page.getByRole('checkbox', { name: 'Vote', checked: true })).toBeInViewport({ ratio: 1 })
  expect(votes(service)).toEqual(voted)
})

test('a late answer to a vote doesn’t move a user who has gone on', async ({ app, page, service }) => {
  const campaign = shorten(service, 233, 3)
  await app.open({ user: 'demo@example.com' })
  await expect(page.getByText('Fresh challenges')).toBeVisible()
  await app.openScene('paginatedPhotoGallery', { campaign })
  await page.getByRole('button', { name: 'Continue' }).click()
  await page.getByRole('button', { name: 'Continue' }).click()

  await expect(page.getByRole('checkbox', { name: 'Vote' }).first()).toBeInViewport()
  const release = service.hold('/api/match-photos/vote/:id')
  await doubleTap(page)
  await expect.poll(() => votes(service)).toHaveLength(1)
  await drag(page, 0, -200)
  await expect.poll(() => marks(service)).toHaveLength(1)
  release()
  const voted = page.getByRole('checkbox', { name: 'Vote', checked: true, includeHidden: true })
  await expect(voted).toHaveCount(1)
  await page.clock.runFor(2000)
  await expect(page.getByRole('checkbox', { name: 'Vote', checked: false })).toBeInViewport({ ratio: 1 })
  expect(marks(service)).toHaveLength(1)
})

test('the challenges side by side, from running votes to one that only counts down', async ({ app, page, service }) => {
  // A photo, a video and a match challenge, and one whose vote hasn't begun.
  const shown = [104, 253, 105, 108]
  const { world } = service
  world.campaigns = world.campaigns.filter(({ id, isChallenge }) => !isChallenge || shown.includes(id))
  world.photos = world.photos.filter(({ userId }) => userId !== 1) // nobody votes for their own
  await app.open({ user: 'demo@example.com' })
  await page.getByTestId('tab-dashboard').click()
  await page.getByRole('button', { name: 'Still Water' }).click()
  for (const step of [1, 2, 3]) {
    await expect(page.getByText(`${step} of 3`)).toBeVisible()
    await page.getByRole('button', { name: 'Continue' }).click()
  }
  const title = (name: string) => expect(page.getByRole('button', { name, exact: true })).toBeInViewport({ ratio: 1 })
  const next = async () => {
    await pagesAtRest(page)
    await drag(page, -150, 0)
  }

  await title('Still Water')
  const vote = page.getByRole('checkbox', { name: 'Vote', checked: false })
  const place = await vote.boundingBox()
  await doubleTap(page)
  await expect(vote).toHaveCount(0)
  await expect.poll(() => vote.boundingBox()).toEqual(place)
  expect(await playing(page)).toEqual([])

  await next()
  await title('Lines & Shadows')
  service.replaceNext('POST', '/api/match-photos/vote/:id/against/:loser', { status: 403 })
  await page.mouse.dblclick(MIDDLE.x, 200)
  await expect(page.getByText('Time to vote is up!')).toBeVisible()
  expect(await playing(page)).toEqual([])

  await next()
  await title('Look Who’s Here')
  await nowPlaying(page)
  await page.getByRole('button', { name: 'Info' }).click()
  await expect(page.getByText('Suggestions')).toBeVisible()
  expect(await playing(page)).toEqual([])
  await page.getByRole('button', { name: 'Close' }).click()
  await nowPlaying(page)

  await next()
  await title('The Colour Red')
  await expect(page.getByText('The vote phase will start in:')).toBeInViewport()
  await expect(page.getByText(/^\d\d:\d\d:\d\d$/).last()).toBeInViewport()
  expect(await playing(page)).toEqual([])
  await page.getByRole('button', { name: 'The Colour Red', exact: true }).click()
  await expect(page.getByText('The Colour Red').last()).toBeInViewport()
  await page.evaluate(() => window.phone?.back())
  await title('The Colour Red')
})

test('a refused vote leads to the profile, and the photo stays', async ({ app, page, service }) => {
  await app.open({ user: 'newcomer@example.com' })
  await expect(page.getByText('Fresh challenges')).toBeVisible()
  await app.openScene('paginatedPhotoGallery', { campaign: service.world.campaign(233) })
  await page.getByRole('button', { name: 'Continue' }).click()
  await page.getByRole('button', { name: 'Continue' }).click()
  await expect(page.getByRole('checkbox', { name: 'Vote' })).toBeInViewport()
  await doubleTap(page)
  const complete = page.getByRole('button', { name: 'Complete your profile' })
  await expect(complete).toBeVisible()
  const vote = page.getByRole('checkbox', { name: 'Vote', checked: false, includeHidden: true }) // below the popup
  await expect(vote.first()).toBeInViewport({ ratio: 1 })
  await complete.click()
  await expect(page.getByText('Edit profile')).toBeVisible()
  expect(marks(service)).toEqual([])
})

test('a guest looks at photos and is asked to sign in to vote', async ({ app, page, service }) => {
  await app.open({ user: null })
  await expect(page.getByText('Fresh challenges')).toBeVisible()
  await app.openScene('paginatedPhotoGallery', { campaign: service.world.campaign(233) })
  const vote = page.getByRole('checkbox', { name: 'Vote' })
  await expect(vote.first()).toBeInViewport()
  await drag(page, 0, -200)
  await expect(vote.first()).toBeInViewport({ ratio: 1 })
  await vote.first().click()
  await expect(page).toHaveURL(/scene=modalauthentication/)
  expect([...marks(service), ...votes(service)]).toEqual([])
})
