import { expect, test } from './fixtures.ts'

test('the app starts and draws its first screen', async ({ app, page }) => {
  await app.open()
  await expect(page.locator('#root')).not.toBeEmpty()
})
