import type { Page } from '@playwright/test'
import { expect, press, tapBeside, test } from './fixtures.ts'

const tile = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).first()

/** Drags a tile to the place of another one; a long press picks it up. */
async function drag(page: Page, name: string, to: string) {
  await tile(page, name).scrollIntoViewIfNeeded()
  const from = await tile(page, name).boundingBox()
  const end = await tile(page, to).boundingBox()
  if (!from || !end) throw new Error('a tile is missing')
  const [x, y] = [from.x + from.width / 2, from.y + from.height / 2]
  await page.mouse.move(x, y)
  await page.mouse.down()
  await page.clock.runFor(100)
  await page.mouse.move(x + end.x - from.x, y + end.y - from.y, { steps: 5 })
  await page.mouse.up()
}

const save = (page: Page) => page.getByRole('button', { name: 'Save' }).click()

test('stories and rules are added, sorted and removed', async ({ app, page, service }) => {
  await app.open({ user: 'demo@example.com' })
  await app.openScene('campaignCreationEditor')
  const choosing = page.waitForEvent('filechooser')
  await tile(page, 'Story').click()
  const photos = 'service/photos'
  await (await choosing).setFiles([
    `${photos}/bridge.webp`,
    `${photos}/clips/kite_w540_h960_.mp4`,
    `${photos}/clock.webp`,
    `${photos}/cups.webp`,
  ])
  await expect(tile(page, 'Story 4')).toBeVisible()
  await expect(tile(page, 'Story')).toBeInViewport({ ratio: 0.9 }) // the strip has scrolled to its end
  await drag(page, 'Story 2', 'Story 4')
  await expect(tile(page, 'Story 4').locator('video')).toBeVisible()
  await tile(page, 'Story 3').click()
  await tile(page, 'Delete').click()
  await expect(tile(page, 'Story 3').locator('video')).toBeVisible()
  await expect(tile(page, 'Story 4')).toBeHidden()

  const rule = page.getByRole('textbox', { name: 'Add a suggestion' })
  await rule.first().fill('Come early')
  for (const text of ['Look up', 'Smile']) {
    await page.clock.runFor(500)
    await tile(page, 'Add a suggestion').click()
    await page.keyboard.type(text) // the new row has the focus
  }
  await rule.last().fill('No flash')
  await drag(page, 'Move 3', 'Move 1')
  await expect(rule.first()).toHaveValue('Smile')
  await page.getByRole('button', { name: 'Delete', exact: true }).last().click()
  await expect(rule).toHaveCount(3)

  await save(page)
  await expect
    .poll(() => service.world.drafts[0]?.rules)
    .toEqual([
      { text: 'Smile', isPositive: true },
      { text: 'Look up', isPositive: true },
      { text: 'No flash', isPositive: false },
    ])
  expect(service.world.drafts[0]?.stories?.map(({ isVideo }) => isVideo)).toEqual([false, false, true])
})

test('a stored cover can be cropped again, each time from the whole picture', async ({ app, page, service }) => {
  await app.open({ user: 'demo@example.com' })
  const [draft] = service.world.drafts
  const detailPicture = `${service.url}photos/bridge.webp`
  await app.openScene('campaignCreationEditor', { campaign: { ...draft, stories: [], detailPicture } })
  const edit = page.getByRole('button', { name: 'Edit: Cover photo' })
  const photo = page.getByTestId('cover-cropper').locator('img')
  const confirm = page.getByRole('button', { name: 'Confirm' })

  await edit.click()
  await expect(confirm).toBeEnabled()
  const middle = await photo.boundingBox()
  await page.mouse.move(150, 300)
  await page.mouse.down()
  await page.mouse.move(170, 330, { steps: 5 })
  await page.mouse.up()
  const moved = await photo.boundingBox()
  expect(moved).not.toEqual(middle)
  await confirm.click()
  await expect(photo).toBeHidden()

  await press(edit)
  await expect.poll(() => photo.boundingBox()).toEqual(moved)
  await page.getByRole('button', { name: 'Centre' }).click()
  await expect.poll(() => photo.boundingBox()).toEqual(middle)
  await confirm.click()
  await expect(photo).toBeHidden()
  await save(page)
  const sent = () => service.requests.filter(({ path }) => path.startsWith('/api/users/users-campaigns'))
  await expect.poll(() => sent().flatMap(({ files }) => files)).toMatchObject([{ field: 'picture' }])
})

test('a stored cover that couldn’t be downloaded can be loaded again, or deleted', async ({ app, page, service }) => {
  await app.open({ user: 'demo@example.com' })
  const [draft] = service.world.drafts
  const detailPicture = `${service.url}photos/bridge.webp`
  const edit = page.getByRole('button', { name: 'Edit: Cover photo' })
  const confirm = page.getByRole('button', { name: 'Confirm' })
  await app.openScene('campaignCreationEditor', { campaign: { ...draft, stories: [], detailPicture } })
  await edit.waitFor()
  await page.route(detailPicture, (route) => route.abort())
  await edit.click()
  await tapBeside(page.getByRole('dialog'))
  await expect(page.getByRole('button', { name: 'Delete' })).toBeVisible()
  await page.evaluate(() => window.phone?.back())

  await press(edit)
  await page.getByRole('button', { name: 'Reload' }).waitFor()
  await page.unroute(detailPicture)
  await press(page.getByRole('button', { name: 'Reload' }))
  await expect(confirm).toBeEnabled()
})
