import type { Page } from '@playwright/test'
import { type AppInBrowser, expect, press as pressButton, tapBeside, test } from './fixtures.ts'

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const tab = (page: Page, name: string) => page.getByRole('tab', { name })
const codeField = (page: Page) => page.getByRole('textbox', { name: 'Enter the invitation code' })

const press = (page: Page, name: string) => pressButton(button(page, name))
const close = (page: Page, text: string) => tapBeside(page.getByText(text))

async function openInvitations(app: AppInBrowser, page: Page, user: string) {
  await app.open({ user })
  await tab(page, 'Profile').click()
  await button(page, 'Settings').click()
  await button(page, 'Invite Friends').click()
}

async function register(app: AppInBrowser, page: Page, name: string) {
  await app.open({ user: null })
  await app.openScene('registration', { steps: [1, 2, 3], hasEmail: false, withPassword: true, method: 'email' })
  await page.getByRole('textbox', { name: 'Email' }).fill(`${name}@example.com`)
  await page.getByRole('textbox', { name: 'Password' }).fill('Capital1!')
  await press(page, 'Continue')
  await page.getByRole('textbox', { name: 'Username' }).fill(name)
  await press(page, 'Continue')
  await page.getByRole('textbox', { name: 'Birth Date' }).click({ force: true }) // its container takes the tap
  await page.getByLabel('date', { exact: true }).fill('1999-03-04')
  await button(page, 'OK').click()
  await press(page, 'Confirm')
  await page.clock.fastForward(2500)
  await button(page, 'Go to the App').click()
  await expect(page.getByText('Receive your first 100 credits')).toBeVisible()
}

test('a friend’s code at the end of a registration: refused, then accepted', async ({ app, page, service }) => {
  await register(app, page, 'invited.ada')
  await press(page, 'Save')
  await close(page, 'Enter the code first.')
  await codeField(page).fill('snap1')
  await press(page, 'Save')
  await close(page, 'Nobody has this code.')
  await expect(codeField(page)).toHaveValue('snap1')

  await codeField(page).fill('SNAP1')
  await page.keyboard.press('Enter')
  await close(page, "You've sent your invitation code")
  await expect(page.getByTestId('tab-campaignsList')).toHaveAttribute('aria-selected', 'true')
  await expect(codeField(page)).toHaveCount(0)
  expect(await app.stored('stackKeys')).toBe('["campaignsList"]')

  // A scene that is opened while the popup fades out stays open.
  await app.openScene('inviteFriend')
  await page.clock.runFor(1000)
  await expect(page.getByText('Robin Vale')).toBeVisible()
  expect(service.world.accountOfEmail('invited.ada@example.com')?.credits).toBe(150)
})

test('a user without a code skips this step, and can enter one later', async ({ app, page }) => {
  await register(app, page, 'invited.ben')
  await press(page, "I don't have any code")
  await expect(page.getByTestId('tab-campaignsList')).toHaveAttribute('aria-selected', 'true')

  await app.openScene('inviteFriend')
  await page.clock.runFor(300)
  await codeField(page).fill('SNAP11')
  await press(page, 'Save')
  await close(page, "You've sent your invitation code")
  await expect(page.getByText('Mira Hollis')).toBeVisible()
})

test('invitations that can’t be loaded are left by the back key, too', async ({ app, page, service }) => {
  service.replaceNext('GET', '/api/v5/getUserInviteFriendsInfo', { status: 500 }, 3)
  await openInvitations(app, page, 'demo@example.com')
  const reload = button(page, 'Reload')
  const ways = [() => press(page, 'Back'), () => page.evaluate(() => window.phone?.back()), () => page.goBack()]
  for (const goBack of ways) {
    await expect(reload).toBeVisible()
    await goBack()
    await expect(page).toHaveURL(/scene=menu/)
    await expect(reload).toHaveCount(0)
    await press(page, 'Invite Friends')
  }
  await expect(page.getByText('SNAP1', { exact: true })).toBeVisible()
})

test('the steps of the user’s own invitation, and the inviter', async ({ app, page }) => {
  await openInvitations(app, page, 'frozen@example.com')
  await expect(page.getByText('Complete these steps to earn 100')).toBeVisible()
  await expect(page.getByText('First campaign')).toBeVisible()
  await expect(page.getByText('Only within 7 days of your registration!')).toHaveCSS('color', 'rgb(250, 178, 0)')
  await expect(page.getByText('Phone number')).toHaveCSS('color', 'rgb(164, 172, 191)')
  await page.getByText('Robin Vale').click()
  await expect(page).toHaveURL(/scene=otherProfile/)
})

test('the user’s code is copied, and the best inviters are shown', async ({ app, page, context }) => {
  await context.grantPermissions(['clipboard-read'])
  await openInvitations(app, page, 'demo@example.com')
  await expect(tab(page, 'Confirm invitation')).toHaveCount(0)
  await page.getByText('SNAP1', { exact: true }).dblclick()
  await page.keyboard.press('ControlOrMeta+c')
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe('SNAP1')

  await button(page, 'Rank').click()
  await expect(button(page, '1° tomas.reed 400')).toBeVisible()
  await tab(page, 'General').click()
  await page.getByRole('button', { name: '° demo 1900' }).click()
  await expect(page.getByTestId('tab-userProfile')).toHaveAttribute('aria-selected', 'true')
})

test('the three lists of invited people load to their ends', async ({ app, page, service }) => {
  await openInvitations(app, page, 'demo@example.com')
  await button(page, 'Invited').click()
  const lists = [
    { state: '19 Active', first: '1° mira.hollis 100', last: '19° arlo.finch 100' },
    { state: '10 Inactive', first: '1° inga.voss 0', last: '10° pia.minter 0' },
    { state: '12 Waiting', first: '1° juno.hart 0', last: '12° frozen 0' },
  ]
  for (const { state, first, last } of lists) {
    await tab(page, state).click()
    await button(page, first).hover()
    await expect(async () => {
      await page.mouse.wheel(0, 2000)
      await expect(button(page, last)).toBeInViewport({ timeout: 200 })
    }).toPass()
  }
  const asked = service.requests.filter(({ path }) => path.endsWith('getUserInviteFriendsByType'))
  expect(asked.map(({ query }) => `${query.type}/${query.page ?? 1}`).sort()).toEqual([
    '0/1',
    '0/2',
    '0/3',
    '1/1',
    '1/2',
    '2/1',
    '2/2',
  ])
})
