import { expect, scrollUntil, test } from './fixtures.ts'

test('a list shorter than its window loads more pages by itself, and after a failure waits for the user', async ({
  app,
  page,
  service,
}) => {
  const asked: number[] = []
  let fails = true
  const [photo] = service.world.photos
  // One photo per page: most pages don't even make the grid higher.
  await page.route(/tags\/light\/photos/, (route) => {
    const number = Number(new URL(route.request().url()).searchParams.get('page'))
    asked.push(number)
    if (number === 5 && fails) return route.fulfill({ status: 500, json: {} })
    const data = [{ photo: { ...photo, id: number, message: `Shot ${number}` }, campaign: { id: 1 } }]
    return route.fulfill({ json: { data: { current_page: number, next_page_url: number < 8 ? 'more' : null, data } } })
  })
  await app.open({ user: 'demo@example.com' })
  await expect(page.getByText('Last Light on the Pier')).toBeVisible()
  await app.openScene('tag', { label: 'light' })
  await page.getByText('Request Error').click()
  await page.clock.runFor(5000)
  expect(asked).toEqual([1, 2, 3, 4, 5])

  fails = false
  await page.getByText('Try again').click()
  await expect(page.getByRole('button', { name: /^Shot/ })).toHaveCount(8)
  expect(asked.slice(5)).toEqual([5, 6, 7, 8])
})

test('a covered list loads nothing, and goes on when it is visible again', async ({ app, page, service }) => {
  const [photo] = service.world.photos
  const asked: string[] = []
  let answer = () => {}
  const released = new Promise<void>((resolve) => {
    answer = resolve
  })
  await page.route(/tags\/(long|short)\/photos/, async (route) => {
    const url = new URL(route.request().url())
    const list = url.pathname.includes('long') ? 'long' : 'short'
    const number = Number(url.searchParams.get('page'))
    asked.push(`${list} ${number}`)
    if (asked.at(-1) === 'short 2') await released
    const data = Array.from({ length: list === 'long' ? 300 : 1 }, (_, index) => ({
      photo: { ...photo, id: 1000 * number + index, message: `Shot of a ${list} list` },
      campaign: { id: 1 },
    }))
    return route.fulfill({ json: { data: { current_page: number, next_page_url: number < 4 ? 'more' : null, data } } })
  })
  const shots = (list: 'long' | 'short') => page.locator(`[aria-label="Shot of a ${list} list"]`)
  await app.open({ user: 'demo@example.com' })
  await expect(page.getByText('Last Light on the Pier')).toBeVisible()
  await app.openScene('tag', { label: 'long' })
  await expect(shots('long').first()).toBeVisible()
  await app.openScene('tag', { label: 'short' })
  await expect(shots('short')).toBeVisible()
  await expect(shots('long').first()).toBeHidden()
  await expect.poll(() => asked).toContain('short 2')
  await app.openScene('tag', { label: 'calm' })
  await expect(shots('short')).toBeHidden()
  const answered = page.waitForResponse(/short/)
  answer()
  await answered
  await page.clock.runFor(1000)
  // A slow device renders only a few rows at first, and may load the long list's second page for them.
  expect(asked.filter((request) => request !== 'long 2')).toEqual(['long 1', 'short 1', 'short 2'])

  await page.goBack()
  await expect(shots('short')).toHaveCount(4)
})

test('the search loads more results of one kind', async ({ app, page, service }) => {
  service.world.addCampaigns(60)
  await app.open({ user: 'demo@example.com' })
  await page.getByRole('button', { name: 'Search' }).click()
  await page.getByRole('textbox', { name: 'Search' }).fill('the')
  await page.clock.runFor(500)
  await page.getByRole('tab', { name: 'Campaigns' }).click()
  const pages = () => service.requests.flatMap(({ path, query }) => (path === '/api/search' ? query.page : []))
  await expect.poll(pages).toContain('2')
})

test('a list grows while the browser is never idle, also before the explore tab has loaded', async ({
  app,
  page,
  service,
}) => {
  service.hold('/api/campaigns/feed')
  await page.addInitScript(() => Object.defineProperty(window, 'requestIdleCallback', { get: () => () => 0, set() {} }))
  const [follower] = service.world.accounts
  for (let id = 5000; follower && id < 5050; id++) service.world.accounts.push({ ...follower, id, following: [1] })
  await app.open({ user: 'demo@example.com' })
  await app.openScene('profileFollowDetail', { title: 'Demo', detailType: 'followers' })
  await page.getByRole('link').first().waitFor()
  const pages = () =>
    service.requests.flatMap(({ path, query }) => (path.includes('Followers') ? (query.page ?? []) : []))
  await scrollUntil(page, () => expect(pages()).toContain('3'))
})
