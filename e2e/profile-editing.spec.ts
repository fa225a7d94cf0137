import type { Page } from '@playwright/test'
import { expect, press, scrollUntil, tapBeside, test } from './fixtures.ts'

test('the followers load page by page, a request is accepted, and a search is kept', async ({ app, page, service }) => {
  await app.open({ user: 'demo@example.com' })
  await page.getByRole('tab', { name: 'Profile' }).click()
  await page.getByRole('button', { name: /QUELVOR$/ }).click()
  const row = page.getByRole('link').filter({ hasText: 'Kofi Amane' })
  await row.getByRole('button', { name: 'Accept' }).click()
  await expect(row.getByText('Following')).toBeVisible()
  expect(service.world.account(18)?.following).toContain(1)

  const pagesOf = (path: string) => service.requests.filter((sent) => sent.path === path).map(({ query }) => query.page)
  const followers = () => pagesOf('/api/v5/getProfileFollowersV3')
  await scrollUntil(page, () => expect(followers()).toEqual(['1', '2', '3']), 3000)

  await page.getByRole('tab', { name: /^Followed/ }).click()
  await expect(page.getByText('Diego Luna')).toBeVisible()
  const search = () => page.getByRole('button', { name: 'Search' }).click()
  await search()
  await page.getByRole('textbox', { name: /^Followed/ }).fill('amane')
  await page.clock.runFor(500)
  await page.getByRole('button', { name: 'kofi.amane' }).click()
  await expect(page.getByRole('heading', { name: 'kofi.amane' })).toBeVisible()
  await page.goBack()
  await expect(page.getByRole('heading', { name: 'kofi.amane' })).toHaveCount(0)
  await page.goBack()
  await search()
  await expect(page.getByRole('button', { name: 'kofi.amane' })).toBeVisible()
})

test('a level with its campaigns, and a trophy that is still to be won', async ({ app, page, service }) => {
  await app.open({ user: 'demo@example.com' })
  await page.getByRole('tab', { name: 'Profile' }).click()
  await page.getByRole('button', { name: 'Level' }).click()
  await expect(page.getByText('Silver level')).toBeVisible()
  await expect(page.getByText('The Long Way Up')).toBeVisible()
  const pages = () => service.requests.filter(({ query }) => query.order === 'level').map(({ query }) => query.page)
  await expect.poll(pages).toEqual(['1', '2'])
  await expect(page.getByRole('progressbar')).toBeHidden()
  await page.getByRole('tab', { name: 'Trophies' }).click()
  await page.getByText('Sharp eye').click()
  await expect(page.getByText('Your quality has passed four and a half.')).toHaveCount(2)
})

const openEditor = async (page: Page) => {
  await page.getByRole('tab', { name: 'Profile' }).click()
  await page.getByRole('button', { name: 'Edit' }).click()
  await page.clock.runFor(300)
  await expect(page.getByRole('textbox', { name: 'Username' })).toBeVisible()
}

const save = (page: Page) => page.getByRole('button', { name: 'Save' }).first().click()

test('a new picture, cropped, and new answers are on the profile once they are saved', async ({
  app,
  page,
  service,
}) => {
  await app.open({ user: 'demo@example.com' })
  await openEditor(page)
  const chosen = page.waitForEvent('filechooser')
  await page.getByRole('button', { name: 'Profile photo' }).click()
  await page.getByText('Gallery').click()
  await (await chosen).setFiles('service/photos/peaks.webp')
  await page.getByText('Confirm').click()
  await page.getByRole('textbox', { name: 'Description' }).fill('Only mountains now')

  await page.getByText('Other information').click()
  await page.getByRole('radio', { name: 'Yes' }).click()
  await page.getByRole('radio', { name: '2' }).click()
  await page.getByRole('button', { name: 'Have you got any pets?' }).click()
  await press(page.getByRole('checkbox', { name: 'Cat' }))
  await page.getByRole('button', { name: 'Confirm' }).click()
  await page.getByText('Personal highlights').click()
  await page.getByRole('checkbox', { name: 'Travel' }).click()
  await expect(page.getByText('NEWS')).toBeHidden()

  await save(page)
  await expect(page.getByText('Data saved correctly')).toBeVisible()
  await page.clock.runFor(2000)
  await expect(page.getByText('Only mountains now')).toBeVisible()
  const account = service.world.account(1)
  expect(account?.interests).toEqual(['petra'])
  expect(account?.profileAnswers).toMatchObject({ has_parent: true, children_number: '2', pets: [{ value: 'Cat' }] })
  const address = account?.picture.replace('{service}/', service.url) ?? ''
  const size = await page.evaluate(async (src) => {
    const image = Object.assign(new Image(), { src })
    await image.decode()
    return [image.naturalWidth, image.naturalHeight]
  }, address)
  expect(size).toEqual([400, 400])
  await expect(page.getByRole('tab', { name: 'Profile' }).locator(`img[src="${address}"]`)).toBeAttached()
})

test('refused fields are marked and keep their text, and leaving asks for confirmation', async ({ app, page }) => {
  await app.open({ user: 'demo@example.com' })
  await openEditor(page)
  await page.getByRole('textbox', { name: 'Username' }).fill('admin')
  await save(page)
  await expect(page.getByText('Somebody else has this username')).toBeVisible()
  await page.goBack()
  await expect(page.getByText('Do you want to save the profile edits?')).toBeVisible()
  await page.getByText('Do not save').click()
  await expect(page.getByRole('heading', { name: 'demo' })).toBeVisible()
})

test('the browser’s back key asks about unsaved changes each time', async ({ app, page }) => {
  await app.open({ user: 'demo@example.com' })
  await openEditor(page)
  const description = page.getByRole('textbox', { name: 'Description' })
  const question = page.getByText('Do you want to save the profile edits?')
  await description.fill('Not yet')
  const goBackTwice = () => page.evaluate(() => window.history.go(-2))
  for (let round = 0; round < 5; round++) {
    await (round % 2 ? goBackTwice() : page.goBack())
    await tapBeside(question)
    await expect(page).toHaveURL(/scene=editProfile/)
    await expect(description).toHaveValue('Not yet')
  }
  await page.goBack()
  await page.getByText('Do not save').click()
  await expect(page).toHaveURL(/scene=userProfile/)
  await expect(description).toBeHidden()
})

test('Escape closes only the date picker, and then asks about unsaved changes', async ({ app, page }) => {
  await app.open({ user: 'demo@example.com' })
  await openEditor(page)
  await page.getByRole('textbox', { name: 'Description' }).fill('Not yet')
  await page.getByText('Personal information').click()
  await page.getByText('Birth Date').click()
  const date = page.getByLabel('date', { exact: true })
  const question = page.getByText('Do you want to save the profile edits?')
  await expect(date).toBeVisible()
  await page.keyboard.press('Escape')
  await expect(date).toHaveCount(0)
  await expect(question).toHaveCount(0)
  await page.keyboard.press('Escape')
  await expect(question).toBeVisible()
})

test('birthday and gender stay while they are locked', async ({ app, page, service }) => {
  const account = service.world.account(1)
  Object.assign(account?.profileAnswers ?? {}, { daysBeforeChangingBirthday: 7, daysBeforeChangingGender: 12 })
  await app.open({ user: 'demo@example.com' })
  await openEditor(page)
  await page.getByText('Personal information').click()
  await page.getByRole('radio', { name: 'Female' }).click()
  await tapBeside(page.getByText('you should wait another 12 days'))
  await expect(page.getByRole('radio', { name: 'Prefer Not to Say' })).toBeChecked()
  await page.getByText('Birth Date').click()
  await expect(page.getByText('you should wait 7 days')).toBeVisible()
})

test.describe('in Spanish, on a small phone', () => {
  test.use({ locale: 'es-ES', viewport: { width: 320, height: 568 } })

  test('all genders to choose from are within the form', async ({ app, page }) => {
    await app.open({ user: 'demo@example.com' })
    await app.openScene('editProfile')
    await page.getByRole('button', { name: 'Información personal' }).click()
    const form = await page.getByRole('radiogroup').first().boundingBox()
    const last = await page.getByRole('radio', { name: 'Prefiero no decirlo' }).boundingBox()
    expect((last?.x ?? 999) + (last?.width ?? 999)).toBeLessThanOrEqual((form?.x ?? 0) + (form?.width ?? 0))
  })
})
