import type { Page } from '@playwright/test'
import { expect, press, test } from './fixtures.ts'

const DEMO = 'demo@example.com'

const tab = (page: Page, key: string) => page.getByTestId(`tab-${key}`)
// Finds only the tabs of the app's bar: a tab's screen can have tabs, too.
const shownTab = (page: Page) =>
  page
    .getByTestId(/^tab-/)
    .and(page.getByRole('tab', { selected: true }))
    .getAttribute('data-testid')
const back = (page: Page) => page.evaluate(() => window.phone?.back())
const popup = (page: Page, title: string) => page.getByRole('dialog').filter({ hasText: title })

test('a guest is asked to sign in where a tab is for members only', async ({ app, page }) => {
  await app.open({ user: null })
  await tab(page, 'store').click()
  await expect.poll(() => shownTab(page)).toBe('tab-store')
  for (const key of ['dashboard', 'chat', 'userProfile']) {
    await tab(page, key).click()
    await expect(page).toHaveURL(/scene=modalauthentication/)
    await back(page)
    await expect(page).toHaveURL(/scene=store/)
  }
  expect(await app.stored('stackKeys')).toBe('["campaignsList","store"]')
})

test('the back key walks through the visited tabs and then out of the app', async ({ app, page }) => {
  await app.open({ user: DEMO })
  for (const key of ['store', 'chat', 'store', 'userProfile']) {
    await tab(page, key).click()
    await expect.poll(() => shownTab(page)).toBe(`tab-${key}`)
  }
  for (const key of ['store', 'chat', 'campaignsList']) {
    await back(page)
    await expect.poll(() => shownTab(page)).toBe(`tab-${key}`)
  }
  const exits = () => page.evaluate(() => window.phone?.calls.filter(({ name }) => name === 'hostApp.exit').length)
  expect(await exits()).toBe(0)
  await back(page)
  await expect.poll(exits).toBe(1)
})

test('popups open over popups, and two quick taps close one of them only', async ({ app, page }) => {
  await app.open({ user: DEMO })
  await app.openScene('widgets', { page: 'overlays' })
  await page.getByText('popup over popup').click()
  await app.openScene('message', { title: 'Above', message: 'Another one', closable: true, showConfirmButton: true })
  const above = popup(page, 'Above').getByText('Confirm')
  await above.dblclick()
  await expect(popup(page, 'Above')).toBeHidden()

  // A button of the first popup opens the second one.
  await popup(page, 'First').getByText('Confirm').dblclick()
  await expect(popup(page, 'First')).toBeHidden()
  await popup(page, 'Second').getByText('Cancel').dblclick()
  await expect(popup(page, 'Second')).toBeHidden()
  await expect(page.getByTestId('told')).toHaveText('cancelled')
  await expect(page).toHaveURL(/scene=widgets/)
})

test('the browser goes back and forward, and its address contains only the scene', async ({ app, page }) => {
  await app.open({ user: DEMO })
  await app.openScene('widgets', { page: 'type' })
  await expect(page).toHaveURL(/scene=widgets/)
  expect([...new URL(page.url()).searchParams.keys()]).toEqual(['service', 'scene'])
  await app.openScene('customWebView', { url: 'about:blank', title: 'Secret' })
  await expect(page).toHaveURL(/scene=customWebView/)
  expect(page.url()).not.toContain('Secret')

  await page.goBack()
  await expect(page.getByText('TextBook46')).toBeVisible()
  await page.goBack()
  await expect(page.getByText('TextBook46')).toBeHidden()
  await expect(tab(page, 'campaignsList')).toBeVisible()
  await page.goForward()
  await expect(page.getByText('TextBook46')).toBeVisible()
})

test('a link opens its scene, and the back key leaves it', async ({ app, page }) => {
  await app.open({ user: DEMO })
  await expect(tab(page, 'campaignsList')).toBeVisible()
  await page.evaluate(() => window.phone?.openLink('quelvor://app/tournament/7'))
  await expect(page).toHaveURL(/scene=tournament/)
  await back(page)
  await expect(page).toHaveURL(/scene=campaignsList/)
})

test('no way back closes a popup that has to be answered', async ({ app, page, service }) => {
  service.replaceNext('GET', '/api/v5/checkApplicationStatus', { status: 409, body: { message: 'new_app_required' } })
  await app.open({ user: DEMO })
  const update = popup(page, 'Attention')
  await expect(update).toBeVisible()
  await back(page)
  await page.goBack()
  await expect(page).toHaveURL(/scene=appMessage/)
  await expect(update).toBeVisible()
})

test('several steps back at once don’t close it either, and keep the history', async ({ app, page, service }) => {
  await app.open({ user: DEMO })
  for (const title of ['One', 'Two']) {
    await app.openScene('customWebView', { url: 'about:blank', title })
    await expect(page.getByRole('heading', { name: title })).toBeVisible()
  }
  service.replaceNext('GET', '/api/v5/checkApplicationStatus', { status: 409, body: { message: 'new_app_required' } })
  await page.evaluate(() => {
    window.phone?.setState('background')
    window.phone?.setState('active')
  })
  const update = popup(page, 'Attention')
  await expect(update).toBeVisible()
  await page.evaluate(() => window.history.go(-2))
  await expect(page).toHaveURL(/scene=appMessage/)
  await press(update.getByText('Play Store'))
  await expect(update).toBeHidden()
  await page.goBack()
  await expect(page.getByRole('heading', { name: 'One' })).toBeVisible()
})

test('Android’s lower bar lies on black below a black page', async ({ app, page }) => {
  await app.open({ user: DEMO, phone: { navigationBar: '40' } })
  const isBlackBelow = () =>
    page.evaluate(() => {
      const lowest = document.elementFromPoint(175, 670)
      return !!lowest && getComputedStyle(lowest).backgroundColor === 'rgb(0, 0, 0)'
    })
  await expect(tab(page, 'campaignsList')).toBeVisible()
  expect(await isBlackBelow()).toBe(false)
  await app.openScene('imageFullScreen', { url: 'about:blank' })
  await app.openScene('message', { title: 'Above' })
  await expect(popup(page, 'Above')).toBeVisible()
  expect(await isBlackBelow()).toBe(true)
  await back(page)
  await back(page)
  await expect.poll(isBlackBelow).toBe(false)
})

test('bars and buttons begin below an iPhone’s camera', async ({ app, page, service }) => {
  const camera = 59
  await app.open({ user: DEMO, phone: { os: 'ios', statusBar: String(camera) } })
  await expect(tab(page, 'campaignsList')).toBeVisible()
  for (const [key, button, params] of [
    ['customWebView', 'Back', { url: 'about:blank', title: 'One' }],
    ['campaignDetails', 'Back', { id: 201 }],
    ['campaignStories', 'Close', { campaign: service.world.campaign(201) }],
    ['matchVoting', 'Close', { campaign: service.world.campaign(241) }],
    ['creditConverter', 'Close', {}],
  ] as const) {
    await app.openScene(key, params)
    await expect(page).toHaveURL(new RegExp(`scene=${key}`))
    const top = async () => (await page.getByRole('button', { name: button }).last().boundingBox())?.y
    await expect.poll(top, key).toBeGreaterThanOrEqual(camera)
    await back(page)
  }
})

test('quick taps on "back" close one scene', async ({ app, page }) => {
  await app.open({ user: DEMO })
  for (const title of ['One', 'Two', 'Three']) await app.openScene('customWebView', { url: 'about:blank', title })
  await page.getByRole('button', { name: 'Back' }).last().click({ clickCount: 3, delay: 40 })
  await expect(page.getByRole('heading', { name: 'Two' })).toBeVisible()
  await page.clock.runFor(1000) // a tap may take effect later
  await expect(page.getByRole('heading', { name: 'Two' })).toBeVisible()
})

test('after a reload the browser shows the scene in the address, and no answered popup', async ({ app, page }) => {
  await app.open({ user: DEMO })
  await expect(page).toHaveURL(/scene=campaignsList/)
  await app.openScene('widgets', { page: 'type' })
  await expect(page).toHaveURL(/scene=widgets/)
  await app.openScene('message', { title: 'Sure?', showConfirmButton: true })
  await popup(page, 'Sure?').getByText('Confirm').click()
  await expect(page).toHaveURL(/scene=widgets/)
  await page.goForward()
  await expect(page).toHaveURL(/scene=widgets/)
  await expect(popup(page, 'Sure?')).toBeHidden()

  await app.openScene('customWebView', { url: 'about:blank', title: 'Page' })
  await expect(page).toHaveURL(/scene=customWebView/)
  await page.reload()
  await expect(page).toHaveURL(/scene=campaignsList/)
  await page.goBack() // this history entry was "widgets" before
  await expect(page).toHaveURL(/scene=campaignsList/)
  await expect(tab(page, 'campaignsList')).toBeVisible()
})
