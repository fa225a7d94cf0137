import type { Page } from '@playwright/test'
import { type AppInBrowser, expect, test } from './fixtures.ts'

/** Opens the sign-in sheet as a guest does, by pressing something that needs an account. */
async function openSheet(app: AppInBrowser, page: Page) {
  await app.open({ user: null })
  await page.getByTestId('tab-userProfile').click()
  await expect(page.getByRole('dialog')).toBeVisible()
  await page.clock.runFor(2000)
}

async function openLogin(app: AppInBrowser, page: Page) {
  await openSheet(app, page)
  await page.getByRole('button', { name: 'Log in', exact: true }).click()
  await page.clock.runFor(3000)
}

test('after a lost connection and a wrong password the right one is enough', async ({ app, page }) => {
  await openLogin(app, page)
  const logIn = page.getByRole('button', { name: 'Log in', exact: true })
  await page.getByLabel('Email').fill('demo@example.com')
  await expect(logIn).toBeDisabled()
  await page.getByLabel('Password', { exact: true }).fill('Demo123?')
  await page.context().setOffline(true)
  await logIn.click()
  await expect(page.getByText('There is a problem with your internet connection')).toBeVisible()

  await page.context().setOffline(false)
  await page.clock.runFor(500)
  await logIn.click()
  await expect(page.getByText('Wrong email or password')).toBeVisible()
  await expect(page.getByLabel('Email')).toHaveValue('demo@example.com')
  await expect(page.getByLabel('Password', { exact: true })).toHaveValue('Demo123?')

  await page.clock.runFor(500)
  await page.getByLabel('Password', { exact: true }).fill('Demo123!')
  await page.keyboard.press('Enter')
  await expect(page.getByRole('dialog')).toHaveCount(0)
  expect(await app.stored('userData')).toContain('internal_token')
  // The data that only the status call returns has arrived, too.
  await expect(page.getByRole('button', { name: 'Campaign creation' })).toBeVisible()
})

test('the sheet can be closed while it is still sliding in', async ({ app, page }) => {
  await app.open({ user: null })
  await page.getByTestId('tab-userProfile').waitFor()
  await page.clock.pauseAt(Date.now() + 60_000)
  await page.getByTestId('tab-userProfile').click()
  await page.getByRole('dialog').waitFor({ state: 'attached' })
  await page.mouse.click(175, 50)
  await page.clock.runFor(2000)
  await expect(page.getByRole('dialog')).toHaveCount(0)
})

test.describe('with animations', () => {
  test.use({ contextOptions: { reducedMotion: 'no-preference' } })

  test('after the sign-in the sheet closes and nothing slides over the app', async ({ app, page }) => {
    await openLogin(app, page)
    await page.getByLabel('Email').fill('demo@example.com')
    await page.getByLabel('Password', { exact: true }).fill('Demo123!')
    await page.clock.pauseAt(Date.now() + 60_000) // stops the clock: an animation wouldn't move
    await page.keyboard.press('Enter')
    await expect(page.getByRole('button', { name: 'Campaign creation' })).toBeInViewport({ ratio: 1 })
    await expect(page.getByRole('dialog')).toHaveCount(0)
  })
})

test('a Facebook user without an account comes to the registration, and back to the app', async ({ app, page }) => {
  await openSheet(app, page)
  const facebook = page.getByRole('button', { name: 'Continue on Facebook' })
  await facebook.click() // the user cancels
  const hasAnswered = () => page.evaluate(() => window.phone?.calls.some(({ name }) => name === 'facebook.logIn'))
  await expect.poll(hasAnswered).toBe(true)
  await page.clock.runFor(1000)
  await expect(page.getByRole('dialog')).toHaveCount(1)

  await page.evaluate(() => {
    if (!window.phone) return
    window.phone.answers['facebook.logIn'] = { isCancelled: false }
    window.phone.answers['facebook.currentAccessToken'] = { accessToken: 'fb-token', userID: 'stranger' }
  })
  await facebook.click()
  await expect(page.getByText('Confirm your email')).toBeVisible()
  await expect(page.getByRole('textbox')).toHaveValue('nora.field@example.com')

  await page.evaluate(() => window.phone?.back())
  await expect(page.getByText('Confirm your email')).toHaveCount(0)
  await expect(page.getByRole('dialog')).toHaveCount(0)
})

test('a forgotten password is replaced by way of the mailed link', async ({ app, page, service }) => {
  await openLogin(app, page)
  await page.getByRole('button', { name: 'Forgot your password?' }).click()
  await page.getByLabel('Email').fill('demo@example.com')
  await page.getByRole('button', { name: 'Reset your password' }).click()
  await expect(page.getByText('We have sent you an email')).toBeVisible()

  const token = service.world.codes.get('demo@example.com')
  await page.evaluate((resetToken) => {
    const link = `https://link.example/reset?resetToken=${resetToken}&email=demo%40example.com`
    window.phone?.openAttributedLink({
      '+clicked_branch_link': true,
      action: 'resetPassword',
      '~referring_link': link,
    })
  }, token)
  const set = page.getByRole('button', { name: 'Set', exact: true })
  await page.getByLabel('New Password').fill('nocapital1!')
  await page.getByLabel('Confirm Password').fill('nocapital1?')
  await expect(page.getByText('Both passwords must match')).toBeVisible()
  await expect(set).toBeDisabled()
  await page.getByLabel('Confirm Password').fill('nocapital1!')
  await set.click()
  await expect(page.getByText('For your safety')).toHaveCSS('color', 'rgb(244, 39, 87)')

  await page.clock.runFor(500)
  await page.getByLabel('New Password').fill('Capital1!')
  await page.getByLabel('Confirm Password').fill('Capital1!')
  await page.keyboard.press('Enter')
  await expect(page.getByText('Password successfully modified')).toBeVisible()
  await page.clock.runFor(2000)
  await expect(set).toHaveCount(0)
  expect(service.world.accountOfEmail('demo@example.com')?.password).toBe('Capital1!')
})

test('a user has to accept new terms first', async ({ app, page, service }) => {
  await app.open({ user: 'terms@example.com' })

  const goOn = page.getByRole('button', { name: 'Continue' })
  await expect(goOn).toBeDisabled()
  await page.getByRole('link', { name: 'Terms and Conditions of Use' }).click()
  await expect(page.getByTitle('127.0.0.1')).toBeVisible()
  await page.evaluate(() => window.phone?.back())
  await expect(goOn).toBeDisabled()

  await page.getByRole('checkbox').click({ position: { x: 5, y: 5 } })
  await goOn.click()
  await expect(goOn).toHaveCount(0)
  expect(service.world.accountOfEmail('terms@example.com')?.termsAccepted).toBe(true)
  expect(await app.stored('userData')).toContain('internal_token')
})
