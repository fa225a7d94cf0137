import type { Page } from '@playwright/test'
import { expect, tapBeside, test } from './fixtures.ts'

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).last()
const tab = (page: Page, name: string) => page.getByRole('tab', { name }).last()
const bar = (page: Page, title: string) => page.getByRole('heading', { name: title, exact: true })

test('the user’s score leads to each network, with its week, month and year', async ({ app, page, service }) => {
  await app.open({ user: 'demo@example.com' })
  await page.getByTestId('tab-userProfile').click()
  await button(page, /^social power/i).click()
  await expect(page.getByRole('img', { name: /^Instagram \d+, Facebook \d+$/ })).toBeVisible()
  await button(page, 'Link to TikTok').click()
  await expect(bar(page, 'Account')).toBeVisible()
  await page.goBack()

  await button(page, /^Facebook$/).click()
  await expect(bar(page, 'Facebook Power')).toBeVisible()
  const chart = page.getByRole('img', { name: /^Score\. / }).last()
  await chart.scrollIntoViewIfNeeded()
  await page.getByTestId('point-6').last().tap()
  const value = /: (\d+)$/.exec((await chart.getAttribute('aria-label')) ?? '')?.[1] ?? ''
  const tooltip = page.getByTestId('tooltip')
  await expect(tooltip).toContainText(value)
  await expect(tooltip).toBeInViewport({ ratio: 1 })
  await tooltip.tap()
  await expect(tooltip).toBeHidden()
  await page.getByTestId('point-5').last().tap()
  await expect(tooltip).toBeVisible()

  for (const [name, period] of [
    ['Monthly', 'month'],
    ['Annual', 'year'],
    ['Weekly', 'week'],
  ] as const) {
    await tab(page, name).click()
    await expect(page.getByText(`Within the last ${period}`).last()).toBeVisible()
  }
  service.replaceNext('GET', '/api/users-social-scores/scores/year/fb/1', { status: 500 })
  await page.clock.runFor(500) // presses in quicker succession count as one
  await tab(page, 'Annual').click()
  await expect(page.getByText('Oops!')).toBeVisible()
  await page.goBack()
  await expect(tab(page, 'Weekly')).toHaveAttribute('aria-selected', 'true')
})

test('a score that can’t be loaded again stays, and one popup says so', async ({ app, page, service }) => {
  await app.open({ user: 'demo@example.com' })
  await app.openScene('socialScore', { userId: 1 })
  await expect(page.getByText('Your insights')).toBeVisible()
  for (const [body, text] of [
    [undefined, 'An error has occurred. Please reload.'],
    [{ message: 'Scores are being counted.' }, 'Scores are being counted.'],
  ] as const) {
    service.replaceNext('GET', '/api/users-social-scores/scores/1', { status: 500, body })
    await app.swipe([175, 200], [175, 400])
    await page.clock.runFor(1000)
    await expect(page.getByText(text)).toBeVisible()
    await expect(page.getByRole('dialog')).toHaveCount(1)
    await tapBeside(page.getByRole('dialog'))
    await expect(page.getByText('Your insights')).toBeVisible()
  }
})

test('a guest sees the score of others, but can’t open it', async ({ app, page }) => {
  await app.open({ user: null })
  await app.openScene('otherProfile', { id: 12 })
  await button(page, /^social power/i).click()
  await expect(bar(page, 'tomas.reed')).toBeVisible()
  await expect(page.getByText('SOCIAL POINTS')).toBeVisible()
  await expect(button(page, /^Instagram$/)).toBeDisabled()
  await expect(button(page, 'Link to TikTok')).toBeHidden()
  await expect(page.getByText(/^More points with/)).toBeHidden()
})

test('only the closed notice stays hidden, for 96 hours', async ({ app, page }) => {
  const notices = page.getByText(/^(More points with|Link) /)
  const open = async () => {
    await app.openScene('socialScore', { userId: 1 })
    await expect(notices.first()).toBeVisible()
  }
  await app.open({ user: 'demo@example.com', time: '2027-03-01T12:00:00' })
  await open()
  await expect(notices).toHaveCount(3)
  await page.getByText('More points with Facebook').locator('../..').getByRole('button', { name: 'Close' }).click()
  await expect(notices).toHaveText(['More points with Instagram', 'Link TikTok'])
  await expect(notices.first()).toBeInViewport()
  for (const [time, count] of [
    ['2027-03-05T11:59:00', 2],
    ['2027-03-05T12:01:00', 3],
  ] as const) {
    await page.goBack()
    await expect(notices).toHaveCount(0)
    await page.clock.setSystemTime(new Date(time))
    await open()
    await expect(notices).toHaveCount(count)
  }
})
