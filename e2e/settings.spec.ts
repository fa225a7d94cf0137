import type { Page } from '@playwright/test'
import { type AppInBrowser, expect, press, test } from './fixtures.ts'

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
/** The title in the top bar; some screens repeat it below. */
const title = (page: Page, name: string) => page.getByRole('heading', { name, exact: true }).first()

async function openMenu(app: AppInBrowser, page: Page) {
  await app.open({ user: 'demo@example.com' })
  await page.getByTestId('tab-userProfile').click()
  await button(page, 'Settings').click()
  await expect(title(page, 'Settings')).toBeVisible()
}

async function openAccount(app: AppInBrowser, page: Page) {
  await openMenu(app, page)
  await button(page, 'Account').click()
  await expect(page.getByText('demo@example.com')).toBeVisible()
}

test('every row of the menu leads to its screen, and back', async ({ app, page }) => {
  await openMenu(app, page)
  await expect(button(page, 'Account').getByTestId('news')).toBeVisible() // no phone number yet
  const rows = {
    Discover: 'Social Power',
    Notifications: 'Notifications',
    'Social connection': 'Social connection',
    Account: 'Account',
    'Contents and Privacy': 'Contents and Privacy',
    'Individual performance': 'Individual performance',
    'Invite Friends': 'Invite your friends',
    Support: 'Support',
    'App Info': 'App Info',
  }
  for (const [row, heading] of Object.entries(rows)) {
    await button(page, row).click()
    await expect(title(page, heading)).toBeVisible()
    await page.goBack()
    await expect(title(page, 'Settings')).toBeVisible()
    await page.clock.runFor(500)
  }

  await button(page, 'App Info').click()
  await button(page, 'Privacy Policy').click()
  await expect(title(page, 'Privacy Policy')).toBeVisible()
})

test('a new address is refused, accepted, withdrawn, and at last confirmed', async ({ app, page, service }) => {
  await openAccount(app, page)
  const field = page.getByLabel('Enter a new email address')
  const pending = page.getByText('We’ve sent an email to your address new+one@example.com')

  await page.getByText('demo@example.com').click()
  await field.fill('new@example')
  await expect(button(page, 'Add')).toBeDisabled()
  await field.fill('admin@example.com')
  await button(page, 'Add').click()
  await expect(page.getByText('The email address used is not valid')).toBeVisible()
  await page.clock.runFor(500)
  await field.fill('new+one@example.com')
  await page.keyboard.press('Enter')
  await expect(page.getByText('Email added successfully!')).toBeVisible()
  await page.goBack()
  await expect(pending).toBeVisible()

  await page.getByText('demo@example.com').click()
  await button(page, 'Cancel any change').click()
  await expect(page.getByText('Email address change canceled')).toBeVisible()
  await page.goBack()
  await expect(pending).toHaveCount(0)

  // A late answer doesn't bring the user back from another screen.
  await page.clock.runFor(500)
  await page.getByText('demo@example.com').click()
  await field.fill('new+one@example.com')
  const answer = service.hold('/api/v5/requestChangeEmailAndCheckExistence')
  await button(page, 'Add').click()
  await page.goBack()
  await expect(field).toHaveCount(0)
  answer()
  await expect(page.getByText('Email added successfully!')).toBeVisible()
  await page.goBack()
  await expect(pending).toBeVisible()

  const code = service.world.codes.get('new+one@example.com')
  expect((await fetch(`${service.url}confirm_email/${code}`)).status).toBe(200)
  await page.goBack()
  await button(page, 'Account').click()
  await expect(page.getByText('new+one@example.com', { exact: true })).toBeVisible()
})

for (const { scene, text, path } of [
  { scene: 'phoneNumber', text: '3331234567', path: '/api/users/sendPhoneVerificationCode' },
  { scene: 'resetPassword', text: 'demo@example.com', path: '/api/v5/sendResetPasswordEmail' },
  { scene: 'changeEmail', text: 'new@example.com', path: '/api/v5/requestChangeEmailAndCheckExistence' },
])
  test(`Enter pressed twice sends one message: ${scene}`, async ({ app, page, service }) => {
    await app.open({ user: 'demo@example.com' })
    await app.openScene(scene)
    const field = page.getByRole('textbox').last()
    await field.fill(text)
    const answer = service.hold(path)
    await field.press('Enter')
    await field.press('Enter')
    await page.clock.runFor(500)
    answer()
    await expect(page.getByText(/We.ve sent an SMS|We have sent you an email|Email added successfully/)).toBeVisible()
    expect(service.requests.filter((request) => request.path === path)).toHaveLength(1)
  })

test('a popup keeps the keys from the button below it that still has the focus', async ({ app, page, service }) => {
  await app.open({ user: 'demo@example.com' })
  await app.openScene('resetPassword')
  await page.getByRole('textbox').last().fill('demo@example.com')
  await button(page, 'Reset your password').focus()
  await page.keyboard.press('Enter')
  await expect(page.getByText('We have sent you an email')).toBeVisible()
  await page.clock.runFor(1000)
  await page.keyboard.press('Enter')
  await page.clock.runFor(1000)
  expect(service.requests.filter(({ path }) => path === '/api/v5/sendResetPasswordEmail')).toHaveLength(1)
})

test('a deleted account is restored by signing in again', async ({ app, page, service }) => {
  await openAccount(app, page)
  await button(page, 'Delete Account').click()
  await expect(page.getByText('you will start the cancellation procedure for the account "demo"')).toBeVisible()
  const conflict = { title: 'Not yet', message: 'A transfer is under way.' }
  service.replaceNext('POST', '/api/v5/requestDeleteUser', { status: 409, body: conflict })
  await button(page, 'Delete Account').last().click()
  await button(page, 'Delete').click()
  await expect(page.getByText(conflict.message)).toBeVisible()
  await page.goBack()
  await expect(button(page, 'Delete Account').last()).toBeVisible()

  await page.clock.runFor(500)
  service.replaceNext('POST', '/api/v5/requestDeleteUser', { status: 500 })
  await button(page, 'Delete Account').last().click()
  await button(page, 'Delete').click()
  await expect(page.getByText('An error has occurred. Please try again.')).toBeVisible()
  await page.goBack()

  await page.clock.runFor(500)
  await button(page, 'Delete Account').last().click()
  await button(page, 'Delete').click()
  await expect(page.getByTestId('tab-campaignsList')).toBeVisible()
  expect(service.world.account(1)?.state).toBe('pendingDelete')

  await app.signIn('demo@example.com')
  await button(page, 'Restore').click()
  await expect.poll(() => service.world.account(1)?.state).toBe('active')
})

test('signing out in the menu deletes the user’s data from the phone', async ({ app, page }) => {
  await openMenu(app, page)
  await button(page, 'Exit').click()
  await press(button(page, 'Cancel'))
  await expect(title(page, 'Settings')).toBeVisible()
  await press(button(page, 'Exit'))
  await press(button(page, 'Exit').last())
  await expect(title(page, 'Settings')).toHaveCount(0)

  await expect.poll(() => app.stored('userData')).toBe('{"onBoardingVersion":0}')
  const kept = ['campaigns', 'campaigns.generalRule', 'env', 'stackKeys', 'storeFavourites', 'userData']
  const keys = await page.evaluate(() => Object.keys(localStorage))
  const isDevice = (key: string) => key.startsWith('device:') // belongs to the simulated phone
  expect(keys.filter((key) => !kept.includes(key) && !isDevice(key))).toEqual([])
  expect([await app.stored('campaigns'), await app.stored('stackKeys')]).toEqual(['null', '["campaignsList"]'])
})

test('a beta account moves to another environment, also for later starts', async ({ app, page, service }) => {
  Object.assign(service.world.accountOfEmail('demo@example.com') ?? {}, { isBeta: true })
  await openAccount(app, page)
  await button(page, 'Connect to debug').click()
  await expect(button(page, 'Confirm')).toBeDisabled()
  await press(page.getByRole('radio', { name: 'Beta' }))
  const fromBeta = page.waitForRequest(/\/beta\/api\//)
  await button(page, 'Confirm').click()
  await fromBeta
  await expect.poll(() => app.stored('userData')).toBe('{"onBoardingVersion":0}')
  const later = page.waitForRequest(/\/beta\/api\//)
  await page.reload()
  await later
})
