import type { Page } from '@playwright/test'
import { expect, press, test } from './fixtures.ts'

const cards = (page: Page) => page.getByTestId(/^card/)

/** Checks that every card has the height that its list has calculated for it. */
async function expectHeights(page: Page) {
  await expect
    .poll(() =>
      cards(page).evaluateAll((boxes) =>
        boxes
          .map((box) => [Number((box as HTMLElement).dataset.testid?.slice(5)), box.getBoundingClientRect().height])
          .filter(([reckoned = 0, height = 0]) => Math.abs(reckoned - height) > 0.5),
      ),
    )
    .toEqual([])
}

async function fingersOf(page: Page) {
  const touch = await page.context().newCDPSession(page)
  return (type: 'touchStart' | 'touchMove' | 'touchEnd', ...points: [x: number, y: number][]) =>
    touch.send('Input.dispatchTouchEvent', { type, touchPoints: points.map(([x, y], id) => ({ x, y, id })) })
}

test('a refused star is taken back, and two fingers enlarge a picture', async ({ app, page, service }) => {
  await app.open({ user: 'demo@example.com' })
  await app.openScene('widgets', { page: 'photos' })
  const card = cards(page).first()
  const star = card.getByRole('checkbox', { name: 'Stars' })
  await star.click()
  await expect(star).toBeChecked()
  await expect(card).toContainText('129')

  service.replaceNext('POST', '/api/photos/:id/like', { status: 500 })
  const likes = () => service.requests.filter(({ path }) => path.endsWith('/like')).length
  await star.click()
  await expect.poll(likes).toBe(2)
  await expect(star).toBeChecked()
  await star.click()
  await expect(star).not.toBeChecked()

  const fingers = await fingersOf(page)
  const tap = async () => {
    await fingers('touchStart', [100, 250])
    await fingers('touchEnd')
  }
  await tap()
  await page.clock.runFor(400) // too slow for a double tap
  await tap()
  await expect(star).not.toBeChecked()
  service.replaceNext('POST', '/api/photos/:id/like', { status: 500 })
  await tap()
  await expect.poll(likes).toBe(4)
  await expect(star).not.toBeChecked()
  await page.clock.runFor(2000) // the first star has faded
  await tap()
  await tap()
  await expect(star).toBeChecked()
  await expect.poll(() => service.world.accounts[0]?.likedPhotos).toEqual([1001])

  const picture = card.locator('img[src*=boats]').last()
  await fingers('touchStart', [150, 250])
  await fingers('touchStart', [150, 250], [200, 250])
  await fingers('touchMove', [149, 250], [201, 250])
  await fingers('touchMove', [125, 250], [225, 250])
  const enlarged = page.locator('img[src*=boats]').last()
  await expect.poll(async () => (await enlarged.boundingBox())?.width).toBe(700)
  await expect(picture).toHaveCSS('opacity', '0')
  await fingers('touchEnd')
  await page.clock.runFor(500)
  await expect(picture).toHaveCSS('opacity', '1')
})

test('a photo is hidden and deleted from its menu, and its list stays in place', async ({ app, page, service }) => {
  Object.assign(service.world.photo(1003) ?? {}, { userId: 1 })
  await app.open({ user: 'demo@example.com' })
  await app.openScene('widgets', { page: 'photos' })
  await expectHeights(page)
  await page.getByText('It looked like').click()
  await expect(page.getByText('#quelvor')).toBeVisible()
  await expectHeights(page)

  const card = cards(page).nth(2)
  const choose = async (entry: string, answer: string) => {
    await press(card.getByRole('button', { name: 'More' }))
    await press(page.getByText(entry, { exact: true }))
    await press(page.getByRole('dialog').getByText(answer, { exact: true }))
    await page.clock.runFor(1000)
  }
  await choose('Hide photo', 'Hide photo')
  await expect(card.getByLabel('not-visible')).toBeVisible()
  await choose('Show photo', 'Show photo')
  await expect(card.getByLabel('not-visible')).toHaveCount(0)
  await choose('Delete', 'Delete')
  await expect(card).toContainText('Your photo has been deleted correctly.')
  await expectHeights(page)
})

test('an answered notice folds into a banner and stays one', async ({ app, page, service }) => {
  Object.assign(service.world.photo(1006) ?? {}, { usersReportedPhotoId: 8006 })
  await app.open({ user: 'demo@example.com' })
  await app.openScene('widgets', { page: 'photos' })
  const card = cards(page).nth(5)
  // The card is opened again while it is still folding.
  await card.click({ position: { x: 100, y: 150 } })
  await card.getByRole('button', { name: 'Details' }).dispatchEvent('click') // it is still moving
  await card.getByText('No', { exact: true }).click()
  const thanks = page.getByText('Thanks for your feedback')
  await expect(thanks).toBeVisible()
  await page.clock.runFor(3000)
  expect((await thanks.boundingBox())?.x).toBeCloseTo(16)
  await expect.poll(() => service.world.photo(1006)?.hasResponsed).toBe(true)

  await page.goBack()
  await expect(thanks).toHaveCount(0)
  await app.openScene('widgets', { page: 'photos' })
  expect(await thanks.locator('..').boundingBox()).toMatchObject({ height: 50 })
})
