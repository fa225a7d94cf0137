import { existsSync } from 'node:fs'
import { join } from 'node:path'
import { serveFolder } from '../scripts/staticServer.ts'
import { root } from '../scripts/tools.ts'
import { expect, press, test } from './fixtures.ts'

test('the app starts with its tour, in its own type, and remembers that it was seen', async ({ app, page }) => {
  await app.open()
  await page.locator('#splash').waitFor({ state: 'detached' })
  expect(await page.getByText('Choose a creative challenge').isVisible()).toBe(true)
  await expect(page.getByText('Choose a creative challenge')).toHaveCSS('font-family', /^"?Geomanist/)
  const faces = () => page.evaluate(() => [...document.fonts].map(({ family, status }) => `${family} ${status}`))
  await expect.poll(faces).toEqual(expect.arrayContaining(['icomoon loaded', 'Geomanist loaded']))
  await page.getByRole('button', { name: 'Skip' }).click()
  await page.getByRole('button', { name: 'Explore the app' }).click()

  const tab = page.getByRole('tab', { name: 'Explore', selected: true })
  await expect(tab.locator('[style*="icomoon"]').first()).toBeVisible()

  await page.reload()
  await expect(tab).toBeVisible()
  await expect(page.getByText('Choose a creative challenge')).toBeHidden()
})

test('a double tap on the last “Next” opens the last page, and doesn’t leave it', async ({ app, page }) => {
  const next = page.getByRole('button', { name: 'Next' })
  await app.open()
  for (const title of ['Choose a creative', 'Follow the instructions']) {
    await expect(page.getByText(title)).toBeInViewport({ ratio: 1 })
    await press(next)
  }
  await expect(page.getByText('Find out')).toBeInViewport({ ratio: 1 })
  await page.clock.runFor(500)
  await next.dblclick()
  await expect(page.getByText('Improve your skills')).toBeInViewport({ ratio: 1 })
  await press(page.getByRole('button', { name: 'Explore the app' }))
  await expect(page.getByRole('tab', { name: 'Explore', selected: true })).toBeVisible()
})

test.describe('on a phone', () => {
  test.use({ isMobile: true, contextOptions: { reducedMotion: 'no-preference' } })

  test('the logo stays in the middle until the first scene has slid in', async ({ app, page }) => {
    await page.addInitScript(function look() {
      const mark = document.querySelector('#splash img')?.getBoundingClientRect()
      if (mark && mark.x !== 139) document.title = `The mark was at ${mark.x}`
      requestAnimationFrame(look)
    })
    await app.open()
    await page.locator('#splash').waitFor({ state: 'detached' })
    await expect(page.getByText('Choose a creative challenge')).toBeInViewport()
    await expect(page).toHaveTitle('Quelvor')
  })
})

test.describe('in Italian', () => {
  test.use({ locale: 'it-IT' })

  test('the texts load once, together with the app, and only in this language', async ({ app, page }) => {
    const asked: string[] = []
    page.on('request', (request) => asked.push(...(/\/(en|it|es)-\w+\.js$/.exec(request.url())?.slice(1) ?? [])))
    await app.open()
    await expect(page.getByRole('button', { name: 'Salta' })).toBeVisible()
    expect(asked).toEqual(['it'])
    await expect(page.locator('link[rel="preload"][href*="/it-"]')).toHaveCount(1)
  })
})

test('without its texts the app waits for the connection', async ({ app, page }) => {
  let isOffline = true
  await page.route('**/en-*.js', (route) => (isOffline ? route.abort() : route.fallback()))
  const logged = page.waitForEvent('console', (message) => message.text().includes('/en-'))
  await app.open()
  await logged
  isOffline = false
  await expect(page.getByRole('button', { name: 'Skip' })).toBeVisible()
})

test('in a wide window the app has the size of a phone', async ({ app, page }) => {
  await page.setViewportSize({ width: 1280, height: 900 })
  await app.open({ phone: { os: 'ios' } })
  await expect(page.frameLocator('iframe').getByRole('button', { name: 'Skip' })).toBeVisible()
  expect(await page.locator('iframe').boundingBox()).toEqual({ x: 445, y: 28, width: 390, height: 844 })
  expect(await page.evaluate(() => window.phone?.calls.length)).toBeGreaterThan(0)
})

test('the plain build starts from any static server and has no phone simulator', async ({ page }) => {
  const build = join(root, 'dist')
  test.skip(!existsSync(join(build, 'index.html')), 'npm run build writes it')
  await page.route('**/api/**', (route) => route.abort()) // a service may be running at the default address
  const server = await serveFolder(build)
  await page.goto(server.url)
  await expect(page.getByRole('tab', { name: 'Explore' })).toBeVisible()
  expect(await page.evaluate(() => 'phone' in window)).toBe(false)
  server.close()
})
