import type { Page } from '@playwright/test'
import { type AppInBrowser, expect, test } from './fixtures.ts'

async function openSearch(app: AppInBrowser, page: Page) {
  await app.open({ user: 'demo@example.com' })
  await page.getByRole('button', { name: 'Search' }).click()
  return async (text: string) => {
    await page.getByRole('textbox', { name: 'Search' }).fill(text)
    await page.clock.runFor(500)
  }
}

test('a late answer never replaces a newer one', async ({ app, page }) => {
  const search = await openSearch(app, page)
  const { promise: released, resolve: release } = Promise.withResolvers<void>()
  await page.route(/searched_key=s$/, async (route) => {
    await released
    await route.continue()
  })
  const older = page.waitForRequest(/searched_key=s$/)
  await search('s')
  await older
  await search('still')
  await expect(page.getByRole('button', { name: /^Still Water/ })).toBeVisible()

  const late = page.waitForResponse(/searched_key=s$/)
  release()
  await (await late).finished()
  await page.clock.runFor(500)
  await expect(page.getByRole('button', { name: /^Still Water/ })).toBeVisible()
  await expect(page.getByRole('heading', { name: 'Account' })).toHaveCount(0) // a search for "s" finds many
})

test('a secret campaign is unlocked by its code and remembered', async ({ app, page, service }) => {
  const search = await openSearch(app, page)
  await search('LAMPLIGHT')
  await page.getByRole('button', { name: /^Night Shift/ }).click()
  await page.getByRole('button', { name: 'Go to the campaign' }).click()
  await page.clock.runFor(1000)
  await expect(page.getByText('For everybody who is awake')).toBeVisible()
  const unlocked = service.requests.filter(({ path }) => path.endsWith('/unlock'))
  expect(unlocked).toMatchObject([{ status: 200, query: { code: 'LAMPLIGHT' } }])
  expect(await app.stored('lastResearch-search-campaigns')).toContain('"Night Shift"')
})

test('a tag is shown as not followed again when the service refuses', async ({ app, page, service }) => {
  const search = await openSearch(app, page)
  await search('macro')
  await page.getByRole('button', { name: /^macro/ }).click()
  const release = service.hold('/api/tags/:label/follow')
  service.replaceNext('POST', '/api/tags/:label/follow', { status: 500 })
  await page.getByRole('button', { name: 'Follow', exact: true }).click()
  await expect(page.getByRole('button', { name: 'Following' })).toBeVisible()
  release()
  await expect(page.getByText('Try again')).toBeVisible()
  await expect(page.getByText('Follow', { exact: true })).toBeVisible()

  await page.getByText('Try again').click()
  await page.clock.runFor(1000)
  await page.getByRole('button', { name: 'Follow', exact: true }).click()
  await expect(page.getByRole('button', { name: 'Following' })).toBeVisible()
  await expect.poll(() => service.world.accountOfEmail('demo@example.com')?.followedTags).toContain('macro')
})

test.describe('with animations', () => {
  test.use({ contextOptions: { reducedMotion: 'no-preference' } })

  test('the search slides in with its field focused, and the scene below stays in its place', async ({ app, page }) => {
    await app.open({ user: 'demo@example.com' })
    await expect(page.getByText('Fresh challenges')).toBeVisible()
    await page.evaluate(() =>
      document.addEventListener('scroll', ({ target }) => {
        if (target === document && scrollX) document.title = `The page has scrolled to ${scrollX}`
      }),
    )
    const field = page.getByRole('textbox', { name: 'Search' })
    for (const _ of ['while its scripts load', 'at once']) {
      await app.openScene('searchView')
      await expect(field).toBeFocused()
      await expect(field).toBeInViewport({ ratio: 1 })
      await page.evaluate(() => window.phone?.back())
      await expect(field).toHaveCount(0)
    }
    await expect(page).toHaveTitle('Quelvor')
  })
})
