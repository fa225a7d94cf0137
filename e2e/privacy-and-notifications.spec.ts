import { expect, test } from './fixtures.ts'

for (const [scene, name] of [
  ['privacySection', 'Hide Photo'],
  ['notificationSection', 'Stars on your photos'],
] as const)
  test(`"${name}" is saved when the user leaves the screen`, async ({ app, page, service }) => {
    await app.open({ user: 'demo@example.com' })
    const choice = page.getByRole('switch', { name })
    const change = async () => {
      await choice.click()
      await page.evaluate(() => window.phone?.back())
      await expect(choice).toBeHidden()
      await app.openScene(scene) // without a pause: the scene waits until the change is saved
      await expect(choice).toBeVisible()
    }
    await app.openScene(scene)
    const before = await choice.isChecked()
    await change()
    await expect(choice).toBeChecked({ checked: !before })
    service.replaceNext('GET', '/api/v5/saveSettings', { status: 500 })
    await change()
    await expect(choice).toBeChecked({ checked: !before })
  })

test('a change that never reached the service is still there after a reload, and sent with the next save', async ({
  app,
  page,
  service,
}) => {
  await app.open({ user: 'demo@example.com' })
  const choice = page.getByRole('switch', { name: 'Hide Photo' })
  const leave = () => page.evaluate(() => window.phone?.back())
  await app.openScene('privacySection')
  await choice.click()
  await expect(choice).toBeChecked()
  const lost = page.waitForEvent('requestfailed', (request) => request.url().includes('saveSettings'))
  await page.route(/saveSettings/, (route) => route.abort())
  await leave()
  await lost

  await page.reload()
  await app.openScene('privacySection')
  await expect(choice).toBeChecked()
  expect(service.world.account(1)?.isPrivate).toBe(false)
  await page.unroute(/saveSettings/)
  await leave()
  await expect.poll(() => service.world.account(1)?.isPrivate).toBe(true)
})

test('a setting that the service sends as "0" is off', async ({ app, page, service }) => {
  await app.open({ user: 'demo@example.com' })
  const settings = { public_profile: '0', quelvor_photo_permission: '1' }
  service.replaceNext('GET', '/api/v5/getSettings', { status: 200, body: { data: settings } })
  await app.openScene('privacySection')
  await expect(page.getByRole('switch', { name: 'Authorize' })).toBeChecked()
  await expect(page.getByRole('switch', { name: 'Hide Photo' })).not.toBeChecked()
})
