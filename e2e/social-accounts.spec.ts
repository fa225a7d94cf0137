import { expect, press, test } from './fixtures.ts'

test('Instagram is linked in the browser, and refused there; a failed unlinking leaves it linked', async ({
  app,
  page,
  service,
}) => {
  await app.open({ user: 'newcomer@example.com' })
  await app.openScene('socialSection')
  const link = page.getByRole('switch', { name: 'Instagram', exact: true })

  /** Answers on Instagram's page and follows its link back to the app. */
  async function answer(choice: 'Allow' | 'Cancel') {
    const opened = page.waitForEvent('popup')
    await press(link)
    const browser = await opened
    await browser.getByRole('link', { name: choice }).click()
    const back = await browser.getByRole('link', { name: 'Back to Quelvor' }).getAttribute('href')
    await browser.close()
    await page.evaluate((address) => window.phone?.openLink(address), back ?? '')
  }

  await answer('Cancel')
  await expect(page.getByText('Instagram did not let us in.')).toBeVisible()
  await page.keyboard.press('Escape')
  await expect(link).not.toBeChecked()
  await answer('Allow')
  await expect(page.getByText('You are connected to Instagram as:')).toBeVisible()
  await expect(page.getByText('newcomer.takes.photos')).toBeVisible()

  // The address contains the session token: it may go only to the browser, never to analytics or error reports.
  const reported = await page.evaluate(() => window.phone?.calls.filter(({ name }) => name !== 'links.open'))
  const [token = ''] = service.world.sessions.keys()
  expect(JSON.stringify(reported)).not.toContain(token)

  service.replaceNext('GET', '/api/v5/saveSettings', { status: 500 })
  const release = service.hold('/api/v5/saveSettings')
  await link.click()
  await expect(link).not.toBeChecked()
  release()
  await expect(link).toBeChecked()
  await link.click()
  await expect.poll(() => service.world.account(3)?.instagram).toBeNull()
  await expect(link).not.toBeChecked()
})

test('Facebook offers business accounts to choose from, and they are unlinked together', async ({ app, page }) => {
  await app.open({ user: 'newcomer@example.com' })
  await app.openScene('socialSection')
  await page.evaluate(() => {
    if (!window.phone) return
    window.phone.answers['facebook.logIn'] = { isCancelled: false }
    window.phone.answers['facebook.currentAccessToken'] = { accessToken: 'fb', userID: '1', expirationTime: 9e12 }
  })
  await page.getByRole('button', { name: 'Link to Facebook' }).click()
  await expect(page.getByText('You are connected to Facebook as:')).toBeVisible()
  await page.getByRole('button', { name: 'Link to Instagram Business' }).click()

  // The sheet opens by itself.
  const sheet = page.getByRole('dialog')
  await sheet.getByRole('button', { name: 'vale.prints' }).click()
  await expect(sheet).toBeHidden()
  await expect(page.getByRole('button', { name: 'vale.prints' })).toBeVisible()
  await expect(page.getByText('You can change your account in 30 days')).toBeVisible()
  await page.getByRole('button', { name: 'vale.prints' }).click()
  await sheet.getByRole('button', { name: 'vale.studio' }).click()
  await expect(page.getByText('You can change your account again in 30 days.')).toBeVisible()
  await page.keyboard.press('Escape')
  await sheet.getByRole('button', { name: 'vale.prints' }).click()
  await expect(sheet).toBeHidden()

  await page.getByRole('switch', { name: 'Facebook and Instagram Business' }).click()
  await expect(page.getByText('You are not connected to Facebook')).toBeVisible()
  await expect(page.getByText('You are not connected to Instagram Business')).toBeVisible()
})

test('a TikTok account is found by its name, linked, and proved by a video', async ({ app, page }) => {
  await app.open({ user: 'newcomer@example.com' })
  await app.openScene('socialSection')
  await page.getByRole('switch', { name: 'TikTok' }).click()
  const confirm = page.getByRole('button', { name: 'Confirm' })
  await expect(confirm).toBeDisabled()
  await page.getByRole('textbox').fill('ONE')
  await expect(page.getByRole('button', { name: 'one.cut' })).toBeVisible()
  await confirm.click()
  await expect(page.getByText('Nobody has this name on TikTok.')).toBeVisible()
  await page.getByRole('button', { name: 'one.cut' }).click()
  await press(confirm)
  await expect(page.getByText('Confirm that the account is one.cut')).toBeVisible()
  await page.getByRole('dialog').getByRole('button', { name: 'Confirm' }).click()

  await expect(page.getByText('#quelvor4821')).toBeVisible()
  await page.evaluate(() => window.phone?.back())
  await expect(page.getByText('Account TikTok pending:')).toBeVisible()
  await page.getByRole('button', { name: 'Verify the account' }).click()
  await page.getByRole('button', { name: 'Paste the link' }).click()
  await page.getByRole('textbox').fill('https://www.tiktok.com/@one.cut/video/1')
  await page.getByRole('button', { name: 'Verify' }).click()
  await expect(page.getByText('Profile verified correctly')).toBeVisible()
  await page.evaluate(() => window.phone?.back())
  await expect(page.getByText('You are connected to TikTok as:')).toBeVisible()
})
