import { expect, test } from './fixtures.ts'

test('from a card through stories and rules to the answer whether the user may take part', async ({
  app,
  page,
  service,
}) => {
  await app.open({ user: 'demo@example.com' })
  await page.getByRole('link', { name: /Golden Hour, No Filter/ }).click()
  await page.getByRole('button', { name: 'Participate', exact: true }).click()
  // The stories run by themselves and lead to the rules.
  await expect(page.getByRole('button', { name: 'Close' })).toBeVisible()
  await page.clock.runFor(6000)
  await expect(page.getByText('What you have to do')).toBeVisible()
  await page.getByRole('button', { name: 'General Rules' }).click()
  await expect(page.getByText('Your photo, your rights')).toBeVisible()

  const participate = page.getByRole('button', { name: 'Participate', exact: true }).last()
  for (const [answer, reaction] of [
    ['refused', 'Sorry'],
    ['broken', 'An error has occured.'],
    ['settings', 'Settings'],
  ] as const) {
    service.world.settings.participation = answer
    await participate.click()
    await expect(page.getByText(reaction, { exact: true })).toBeVisible()
    await page.keyboard.press('Escape')
    await page.mouse.click(175, 20)
    await page.clock.runFor(1000)
    await expect(page.getByText(reaction, { exact: true })).toHaveCount(0)
  }
})

test('a favourite and a hidden campaign are confirmed, and the lists follow', async ({ app, page }) => {
  await app.open({ user: 'demo@example.com' })
  await page.getByRole('link', { name: /Golden Hour, No Filter/ }).click()
  await page.getByRole('button', { name: 'Add to favourites' }).click()
  await expect(page.getByText('Campaign added to favourites.')).toBeVisible()
  await expect(page.getByRole('button', { name: 'Remove from favourites' })).toBeVisible()

  await page.getByRole('button', { name: 'More' }).click()
  await page.getByText('Hide challenge').click()
  await page.clock.runFor(1000)
  await page.getByRole('button', { name: 'Hide', exact: true }).click()
  await page.clock.runFor(1000)
  await expect(page.getByText('Hidden challenge.')).toBeVisible()
  await expect(page.getByText('Fresh challenges')).toBeVisible()
  await expect(page.getByRole('link', { name: /Golden Hour, No Filter/ })).toHaveCount(0)
})

test('a ranking before, during and after the votes', async ({ app, page }) => {
  await app.open({ user: 'demo@example.com' })
  await expect(page.getByText('Fresh challenges')).toBeVisible()
  const ranking = page.getByRole('tab', { name: 'Rank' })
  await app.openScene('campaignDetails', { id: 221 })
  await expect(page.getByText('Wild Neighbours').last()).toBeVisible()
  await expect(ranking).toHaveCount(0)
  await app.openScene('campaignDetails', { id: 223 })
  await ranking.click()
  await expect(page.getByText(/The rank in this challenge is in progress/)).toBeVisible()
  await app.openScene('campaignDetails', { id: 224 })
  await expect(page.getByText('Here’s the official rank!')).toBeVisible()
  await page.getByRole('button', { name: 'I got it' }).click()
  await page.clock.runFor(1000)
  await ranking.last().click()
  await expect(page.getByText('1', { exact: true }).last()).toBeVisible()
})

test('a campaign opened from a tag of another one leads back to it', async ({ app, page }) => {
  await app.open({ user: 'demo@example.com' })
  await page.getByRole('link', { name: /Golden Hour, No Filter/ }).click()
  await page.getByRole('button', { name: 'goldenhour' }).click()
  await page.getByRole('tab', { name: 'Campaigns' }).click()
  await page.getByRole('link').last().click()
  await expect(page.getByRole('button', { name: 'Suggestions' }).last()).toBeVisible()
  for (let i = 0; i < 2; i++) {
    await page.getByRole('button', { name: 'Back', exact: true }).last().click()
    await page.clock.runFor(1000)
  }
  await expect(page.getByRole('button', { name: 'goldenhour' })).toBeVisible()
})
