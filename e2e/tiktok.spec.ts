import { expect, press, test } from './fixtures.ts'

test('the link of a published video takes part in a campaign, and can be taken back', async ({
  app,
  page,
  context,
  service,
}) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write'])
  await app.open({ user: 'demo@example.com' })
  await app.openScene('campaignDetails', { id: 261 })
  await page.getByRole('button', { name: 'Participate', exact: true }).click()
  await page.getByRole('button', { name: 'Participate', exact: true }).last().click()
  await page.getByRole('button', { name: 'Copy' }).click()
  await expect(page.getByText('Copied')).toBeVisible()
  await page.getByRole('button', { name: 'Paste the link' }).click() // the clipboard contains no link

  const field = page.getByRole('textbox')
  const verify = page.getByRole('button', { name: 'Verify' })
  await field.fill('https://www.tiktok.com/@demo/video/private')
  await verify.click()
  await expect(page.getByText('We can’t find this video.')).toBeVisible()
  await expect(page.getByText(/wait and try again in a few minutes/)).toBeVisible()
  await field.fill('https://www.tiktok.com/@demo/video/1')
  await press(verify)
  await expect(page.getByText('Boom! The video is now linked 😎')).toBeVisible()
  const posts = () => service.requests.filter(({ path }) => path === '/api/v5/postPhoto')
  expect(posts().map(({ status }) => status)).toEqual([400, 200])

  await page.getByRole('button', { name: 'Delete video' }).click()
  await page.getByRole('button', { name: 'Delete', exact: true }).click()
  await page.clock.runFor(1000)
  await expect(page.getByText('Deleted video')).toBeVisible()
})
