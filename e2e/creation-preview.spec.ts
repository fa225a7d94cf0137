import type { Page } from '@playwright/test'
import { expect, press, test } from './fixtures.ts'

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })

test('a user who wants to create a campaign sees examples, and can begin without them', async ({
  app,
  page,
  service,
}) => {
  await app.open({ user: 'demo@example.com' })
  const invitation = page.getByText('Do you have an idea for a new campaign?')
  const begin = button(page, 'Start')
  const open = () => button(page, 'Campaign creation').click()
  const leave = async () => {
    await page.goBack()
    await page.clock.runFor(1000)
    await expect(invitation).toBeHidden()
  }

  const [example] = service.world.campaigns
  service.replaceNext('GET', '/api/campaigns/examples', { body: { data: [example, null, { title: 7 }] } })
  await open()
  const card = page.getByRole('link', { name: 'Golden Hour, No Filter' }).last()
  await card.click()
  await page.clock.runFor(1000)
  await expect(button(page, 'Participate')).toBeVisible()
  await page.goBack()
  await page.clock.runFor(1000)
  await expect(card).toBeInViewport()
  await leave()

  for (const answer of [{ status: 500 }, { body: { data: [] } }]) {
    service.replaceNext('GET', '/api/campaigns/examples', answer)
    const answered = page.waitForResponse(/examples/)
    await open()
    await answered
    await expect(invitation).toBeVisible()
    await expect(begin).toBeInViewport()
    await expect(page.getByRole('dialog')).toHaveCount(0)
    await page.clock.runFor(1000)
    await leave()
  }
})

test('a draft is previewed from its card to its stories, and nothing in it leaves the preview', async ({
  app,
  page,
  service,
}) => {
  const [draft, bare] = service.world.drafts
  Object.assign(draft ?? {}, {
    description: `<p>${'Late afternoon, low sun, long legs. '.repeat(12)}</p><p>The end.</p>`,
    stories: [...(draft?.stories ?? []), { url: draft?.detailPicture, isVideo: false }],
  })
  Object.assign(bare ?? {}, { rules: null, stories: 'none', description: null, extra_data: { tags: null } })
  await app.open({ user: 'demo@example.com' })
  await page.getByTestId('tab-userProfile').click()
  await page.getByRole('tab', { name: 'Campaigns' }).last().click()
  await page.getByRole('radio', { name: 'Drafts' }).click()
  const preview = page.getByRole('dialog')
  const open = async (title: string) => {
    await page.getByTestId('profile').getByText(title).click()
    await page.clock.runFor(500)
    await button(page, 'Preview').click()
    await page.clock.runFor(1000)
    await expect(preview.getByText('You are viewing the preview of your challenge')).toBeVisible()
  }
  const back = async () => {
    await page.goBack()
    await page.clock.runFor(1000)
  }

  await open('The Longest Shadow')
  await expect(preview.getByRole('button', { name: 'demo' })).toBeDisabled()
  await preview.getByRole('link', { name: /The Longest Shadow/ }).click()
  await expect(preview.getByText('blackandwhite')).toBeVisible()
  await expect(preview.getByText('The end.')).toBeHidden()
  await preview.getByText(/Late afternoon/).click()
  await expect(preview.getByText('The end.')).toBeVisible()
  await preview.getByRole('button', { name: 'Suggestions' }).click()

  // The rules follow after both stories.
  const story = preview.getByRole('button', { name: 'Continue' })
  await story.click()
  await page.clock.runFor(1000)
  await expect(story).toBeVisible()
  await story.click()
  await expect(preview.getByText('What you have to do')).toBeVisible()
  await preview.getByRole('button', { name: 'General Rules' }).click()
  await page.clock.runFor(1000)
  await expect(preview.getByText('Your photo, your rights')).toBeInViewport()

  // From a story that was opened in the rules, "Close" leads back to them, and the phone's back key to the detail.
  const thumbnail = preview.getByRole('button', { name: 'Suggestions 2' })
  await thumbnail.click()
  await preview.getByRole('button', { name: 'Close' }).click()
  await press(thumbnail)
  await expect(story).toBeVisible()
  await back()
  await expect(preview.getByText('blackandwhite')).toBeVisible()
  await back()
  await expect(preview.getByText('blackandwhite')).toBeHidden()
  await back()
  await expect(preview).toHaveCount(0)

  await open('Things That Float')
  await preview.getByRole('link', { name: /Things That Float/ }).click()
  await expect(preview.getByText('No Description')).toBeVisible()
  await expect(preview.getByRole('button', { name: 'Suggestions' })).toHaveCount(0)
  await preview.getByRole('button', { name: 'Close' }).click()
  await page.clock.runFor(1000)
  await expect(preview).toHaveCount(0)
  await expect(page.getByRole('radio', { name: 'Drafts' }).last()).toBeInViewport()
})

test('the preview shows unsaved changes, and keeps them', async ({ app, page }) => {
  await app.open({ user: 'demo@example.com' })
  await button(page, 'Campaign creation').click()
  await button(page, 'Start').click()
  const title = page.getByRole('textbox', { name: 'Campaign Title', exact: true })
  await title.fill('Above the Clouds')
  await page.getByRole('textbox', { name: 'Add a suggestion', exact: true }).first().fill('Go out early')
  await button(page, 'Preview').click()
  await page.clock.runFor(1000)
  const preview = page.getByRole('dialog')
  await preview.getByRole('link', { name: /Above the Clouds/ }).click()
  await expect(preview.getByText('demo', { exact: true })).toBeVisible()
  await preview.getByRole('button', { name: 'Suggestions' }).click()
  await expect(preview.getByText('Go out early')).toBeVisible()
  await preview.getByRole('button', { name: 'Close' }).click()
  await page.clock.runFor(1000)
  await expect(preview).toHaveCount(0)
  await expect(title).toHaveValue('Above the Clouds')
})
