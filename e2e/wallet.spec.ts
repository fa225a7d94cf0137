import type { Page } from '@playwright/test'
import { expect, press, scrollUntil, tapBeside, test } from './fixtures.ts'

const movement = (page: Page, text: string) => page.getByTestId('movements').getByText(text, { exact: true }).first()

const openWallet = async (page: Page) => {
  await page.getByRole('tab', { name: 'Profile' }).click()
  await page.getByRole('button', { name: 'wallet' }).click()
  await expect(movement(page, 'Photo approved')).toBeVisible()
}

test('credits are converted at the current rate, unless they have been spent since', async ({ app, page, service }) => {
  await app.open({ user: 'demo@example.com' })
  await openWallet(page)
  await page.getByRole('tab', { name: 'Quelvor Coins' }).click()
  await page.getByText('Convert Credits').click()
  const convert = async () => {
    await press(page.getByText('Convert', { exact: true }))
    await expect(page.getByText('You are going to change 500 into')).toBeVisible()
  }
  const proceed = () => page.getByRole('button', { name: 'Proceed' }).click()

  await expect(page.getByText('Current: 1840')).toBeVisible()
  await expect.poll(() => service.requests.some(({ path }) => path.endsWith('getWalletInfo'))).toBe(true)
  await page.getByRole('textbox', { name: 'Credits' }).fill('500')
  await convert()
  service.world.settings.tokensPerCredit = 0.5
  await proceed()
  await tapBeside(page.getByText("You've received 250 QVT!"))

  await convert()
  Object.assign(service.world.account(1) ?? {}, { credits: 499 })
  await proceed()
  await tapBeside(page.getByText("You don't have enough credits"))
  expect(service.requests.filter(({ path }) => path.endsWith('changeCreditsToTokens'))).toHaveLength(1)

  await page.getByRole('button', { name: 'Close' }).click()
  await expect(page.getByText('286', { exact: true })).toBeVisible()
  await expect(page.getByText('Tot  286')).toBeVisible()
})

test('there are three ways out of a converter that can’t be loaded, and a conversion confirmed before is dropped', async ({
  app,
  page,
  service,
}) => {
  await app.open({ user: 'demo@example.com' })
  await openWallet(page)
  await page.getByRole('tab', { name: 'Quelvor Coins' }).click()
  const reload = page.getByRole('button', { name: 'Reload' })
  const ways = {
    button: () => press(page.getByRole('dialog').getByRole('button', { name: 'Back' })),
    "phone's key": () => page.evaluate(() => window.phone?.back()),
    "browser's back": () => page.goBack(),
  }
  for (const [way, goBack] of Object.entries(ways))
    await test.step(way, async () => {
      await press(page.getByText('Convert Credits'))
      const credits = page.getByRole('textbox', { name: 'Credits' })
      await expect(async () => {
        await credits.fill('500')
        await expect(credits).toHaveValue('500', { timeout: 200 })
      }).toPass()
      await press(page.getByText('Convert', { exact: true }))
      service.replaceNext('GET', '/api/v3/restricted/getWalletInfo', { status: 500 })
      await press(page.getByRole('button', { name: 'Proceed' }))
      await expect(reload).toBeVisible()
      await goBack()
      await expect(page).toHaveURL(/scene=wallet/)
      await expect(reload).toHaveCount(0)
    })
  expect(service.requests.filter(({ path }) => path.endsWith('changeCreditsToTokens'))).toEqual([])
})

test('the wallet, page by page to its end', async ({ app, page, service }) => {
  await app.open({ user: 'demo@example.com' })
  await openWallet(page)
  const pages = () =>
    service.requests.filter(({ path }) => path.endsWith('getUserTransactions')).map(({ query }) => query.page ?? '1')
  const first = service.world.movements.credits.findLast(({ accountId }) => accountId === 1)
  const end = page.getByText(`Tot  ${first?.credits_after}`)
  await scrollUntil(page, () => expect(end).toBeInViewport({ timeout: 200 }), 2500)
  expect(pages()).toEqual(['1', '2', '3'])
})

test('tokens are sent only to a valid address, and only by adults', async ({ app, page, service }) => {
  const account = service.world.account(1)
  await app.open({ user: 'demo@example.com' })
  await openWallet(page)
  await page.getByRole('tab', { name: 'Quelvor Coins' }).click()
  await page.getByText('Send Quelvor Coins').click()
  await expect(page.getByText('Minimum amount: 10')).toBeVisible()
  await page.getByRole('textbox', { name: 'Quelvor Coins' }).fill('900')
  await page.getByText('Next').click()

  const address = page.getByRole('textbox', { name: "Addressee's Wallet" })
  const send = page.getByRole('button', { name: 'Send 36' })
  await address.click()
  await page.keyboard.insertText(`0x${'51f0'.repeat(16)}`) // a transaction's hash
  await page.getByText('I hereby declare').click()
  await expect(page.getByText('Address not valid')).toBeVisible()
  await send.click()
  const good = `0x${'ABC0'.repeat(10)}`
  await address.fill(good)
  await address.blur()
  await expect(page.getByText('Address verified')).toBeVisible()
  expect(await address.evaluate((field) => field.scrollWidth <= field.clientWidth)).toBe(true)

  Object.assign(account ?? {}, { birthday: '2015-03-02' })
  await press(send)
  await expect(page.getByRole('dialog').getByText(good)).toBeVisible()
  await page.getByRole('button', { name: 'Confirm' }).click()
  await expect(page.getByRole('button', { name: 'Edit profile' })).toBeVisible()
  await tapBeside(page.getByText('You must be over 18'))
  expect(account?.tokens).toBe(36)

  Object.assign(account ?? {}, { birthday: '1994-05-17' })
  await press(send)
  await page.getByRole('button', { name: 'Confirm' }).click()
  await expect(page.getByText("You've sent your Quelvor Coins!")).toBeVisible()
  await page.goBack()
  await expect(page.getByText('-36', { exact: true })).toBeVisible()
  expect(account?.tokens).toBe(0)
})

test('every way to spend frozen credits explains that they are frozen', async ({ app, page, service }) => {
  await app.open({ user: 'frozen@example.com' })
  await openWallet(page)
  const isTold = () => tapBeside(page.getByText('join the campaign Golden Hour, No Filter'))
  await page.getByText('Unlock Credits').click()
  await isTold()
  await page.getByRole('tab', { name: 'Quelvor Coins' }).click()
  await page.getByText('Convert Credits').click()
  await isTold()
  await page.getByText('Send Quelvor Coins').click()
  await isTold()

  await app.openScene('creditConverter')
  await expect.poll(() => service.requests.some(({ path }) => path.endsWith('getWalletInfo'))).toBe(true)
  await page.getByRole('textbox', { name: 'Credits' }).fill('100')
  await page.getByText('Convert', { exact: true }).click()
  await isTold()
})

test('the purchases, page by page', async ({ app, page, service }) => {
  await app.open({ user: 'demo@example.com' })
  await page.getByRole('tab', { name: 'Prizes' }).click()
  await page.getByRole('button', { name: 'Purchases' }).click()
  await page.getByText('Coffee for two Food').first().waitFor()
  const pages = () =>
    service.requests.filter(({ path }) => path.endsWith('getStoreHistory')).map(({ query }) => query.page ?? '1')
  await expect.poll(pages).toEqual(['1', '2'])
  await scrollUntil(page, () => expect(pages()).toEqual(['1', '2', '3']), 3000)
})

test('a guest who asks for the purchases is asked to sign in', async ({ app, page }) => {
  await app.open({ user: null })
  await page.getByRole('tab', { name: 'Prizes' }).click()
  await page.getByRole('button', { name: 'Purchases' }).click()
  await expect(page).toHaveURL(/scene=modalauthentication/)
})
