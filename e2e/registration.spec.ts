import type { Page } from '@playwright/test'
import { expect, press as pressButton, test } from './fixtures.ts'

const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true })
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const back = (page: Page) => page.evaluate(() => window.phone?.back())
const press = (page: Page, name: string) => pressButton(button(page, name))

async function chooseBirthday(page: Page, day: string) {
  await field(page, 'Birth Date').click({ force: true }) // its container takes the tap
  await page.getByLabel('date', { exact: true }).fill(day)
  await button(page, 'OK').click()
}

test('a new user registers by e-mail after the tour, and gets to the explore tab', async ({ app, page, service }) => {
  await app.open()
  await expect(page.getByText('Choose a creative challenge')).toBeInViewport()
  await press(page, 'Next')
  await page.clock.fastForward(1000)
  await expect(page.getByText('Follow the instructions')).toBeInViewport()
  expect(await app.stored('userData')).not.toContain('onBoardingVersion')
  await button(page, 'Skip').click()
  await expect(button(page, 'Explore the app')).toBeVisible()
  await expect.poll(() => app.stored('userData')).toContain('"onBoardingVersion":0')
  await button(page, 'Log in').click()
  await button(page, 'Register via email').click()

  // This address already has an account, and the password is weak.
  await expect(button(page, 'Continue')).toBeDisabled()
  await field(page, 'Email').fill('demo@example.com')
  await field(page, 'Password').fill('nocapital1!')
  await press(page, 'Continue')
  await expect(page.getByText('already existing Quelvor account')).toBeVisible()
  await field(page, 'Email').fill('nora@example.com')
  await press(page, 'Continue')
  await expect(page.getByText('For your safety')).toHaveCSS('color', 'rgb(244, 39, 87)')
  await field(page, 'Password').fill('Capital1!')
  await page.keyboard.press('Enter')

  await field(page, 'Username').fill('nora..')
  await expect(page.getByText('can contain only letters')).toBeVisible()
  await expect(button(page, 'Continue')).toBeDisabled()
  await field(page, 'Username').fill('demo')
  await press(page, 'Continue')
  await expect(page.getByText('Username already used')).toBeVisible()
  await field(page, 'Username').fill('nora')
  await page.keyboard.press('Enter')

  await expect(button(page, 'Confirm')).toBeDisabled()
  await chooseBirthday(page, '1999-03-04')
  await page.getByRole('radio', { name: 'Female' }).click()
  await press(page, 'Confirm')
  await page.clock.fastForward(2500)
  await expect(page.getByText('Hi nora,')).toBeVisible()
  await button(page, 'Go to the App').click()
  await expect(page.getByTestId('tab-campaignsList')).toHaveAttribute('aria-selected', 'true')
  await expect(page.getByText('Hi nora,')).toHaveCount(0)

  const account = service.world.accountOfEmail('nora@example.com')
  expect(account).toMatchObject({ name: 'nora', password: 'Capital1!', birthday: '1999-03-04', gender: 'f' })
  expect(JSON.parse((await app.stored('userData')) ?? '')).toMatchObject({ user_id: account?.id, onBoardingVersion: 0 })
})

test('a registration that fails is tried again with everything still there', async ({ app, page, service }) => {
  await app.open({ user: null })
  await app.openScene('registration', { steps: [1, 2, 3], hasEmail: false, withPassword: true, method: 'email' })
  await field(page, 'Email').fill('ada@example.com')
  await field(page, 'Password').fill('Capital1!')
  await press(page, 'Continue')
  await field(page, 'Username').fill('ada')
  await press(page, 'Continue')
  await chooseBirthday(page, '1999-03-04')

  // The fields keep their texts after a step back, by the phone's key or the browser's, and after a switch to another
  // app.
  await back(page)
  await expect(field(page, 'Username')).toHaveValue('ada')
  await page.goBack()
  await expect(field(page, 'Email')).toHaveValue('ada@example.com')
  await field(page, 'Password').fill('Capital1!')
  await press(page, 'Continue')
  await expect(field(page, 'Username')).toHaveValue('ada')
  await page.evaluate(() => {
    window.phone?.setState('background')
    window.phone?.setState('active')
  })
  await press(page, 'Continue')
  await expect(field(page, 'Birth Date')).toHaveValue('03/04/1999')

  await page.context().setOffline(true)
  await press(page, 'Confirm')
  await page.clock.fastForward(1500)
  await expect(page.getByText('problem with your internet connection')).toBeVisible()
  await expect(page.locator('img[src*="warning"]')).toHaveJSProperty('naturalWidth', 200)
  await page.context().setOffline(false)
  await back(page) // does nothing: the user can't go back while the registration is unfinished
  service.replaceNext('POST', '/api/v5/register', { status: 400, body: { message: 'refused' } })
  await press(page, 'Try again')
  await expect(page.getByText('An error has occurred')).toBeVisible()
  await press(page, 'Try again')

  await expect(field(page, 'Email')).toHaveValue('ada@example.com')
  await expect(field(page, 'Password')).toHaveValue('')
  await field(page, 'Password').fill('Capital2!')
  await press(page, 'Continue')
  await expect(field(page, 'Username')).toHaveValue('ada')
  await press(page, 'Continue')
  await expect(field(page, 'Birth Date')).toHaveValue('03/04/1999')
  await press(page, 'Confirm')
  await page.clock.fastForward(2500)
  await expect(page.getByText('Hi ada,')).toBeVisible()
  expect(service.world.accountOfEmail('ada@example.com')).toMatchObject({ name: 'ada', password: 'Capital2!' })
})

test('a user with an incomplete registration completes it before anything else', async ({ app, page, service }) => {
  const refusal = { status: 409, body: { message: 'registration_required' } }
  service.replaceNext('GET', '/api/v5/checkApplicationStatus', refusal)
  await app.open({ user: 'incomplete@example.com' })
  await expect(page.getByText('we need an update')).toBeVisible()
  await back(page)
  await press(page, 'Update')
  await field(page, 'Email').fill('complete@example.com')
  await press(page, 'Continue')
  await field(page, 'Username').fill('complete')
  await press(page, 'Continue')
  await chooseBirthday(page, '1999-03-04')
  await press(page, 'Confirm')
  await page.clock.fastForward(2500)
  await expect(page.getByText('You have successfully completed your profile!')).toBeVisible()
  expect(service.world.accountOfEmail('complete@example.com')).toMatchObject({ id: 7, registrationCompleted: true })
})
