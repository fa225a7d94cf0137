import { aCampaign } from '../service/builders.ts'
import { expect, press, scrollUntil, test } from './fixtures.ts'

test('from a card through stories and rules to the answer whether the user may take part', async ({
  app,
  page,
  service,
}) => {
  await app.open({ user: 'demo@example.com' })
  await page.getByRole('link', { name: /Golden Hour, No Filter/ }).click()
  await page.getByRole('button', { name: 'Participate', exact: true }).click()
  const story = page.getByRole('button', { name: 'Continue' })
  await expect(story).toBeVisible()
  // A long press pauses the story, which then continues. The next story leads to the rules.
  await page.clock.runFor(3000)
  await story.hover()
  await page.mouse.down()
  await page.clock.runFor(10_000)
  await page.mouse.up()
  await expect(story).toBeVisible()
  await page.clock.runFor(8000)
  await expect(page.getByText('What you have to do')).toBeVisible()
  await page.getByRole('button', { name: 'General Rules' }).click()
  await expect(page.getByText('Your photo, your rights')).toBeVisible()

  const participate = page.getByRole('button', { name: 'Participate', exact: true }).last()
  const popup = page.getByRole('dialog')
  for (const [answer, reason, button] of [
    ['refused', 'This campaign is only for photographers from the moon.', null],
    ['broken', 'An error has occurred.', null],
    ['button', 'You have taken part three times today. Come back tomorrow!', 'Settings'],
    ['settings', 'Link your Instagram account to take part in this campaign.', 'Settings'],
  ] as const) {
    service.world.settings.participation = answer
    await participate.click()
    await expect(popup.getByText(reason)).toBeVisible()
    await page.clock.runFor(1000)
    if (button) await popup.getByRole('button', { name: button }).click()
    else await page.keyboard.press('Escape')
    await page.clock.runFor(1000)
    await expect(popup).toHaveCount(0)
  }
  await expect(participate).toBeHidden() // covered by the social accounts
  await page.goBack()
  await page.clock.runFor(1000)

  // A late answer doesn't bring back a user who has left the page.
  service.world.settings.participation = 'accepted'
  const release = service.hold('/api/campaigns/:id/canUserParticipate')
  const answered = page.waitForResponse(/canUserParticipate/)
  await participate.click()
  await page.getByRole('button', { name: 'Back', exact: true }).last().click()
  release()
  await answered
  await page.clock.runFor(1000)
  await page.getByRole('button', { name: 'Participate', exact: true }).click()
  await expect(page.getByRole('button', { name: 'Gallery' })).toBeVisible()
  await page.getByRole('button', { name: 'Back', exact: true }).last().click()
  await page.clock.runFor(1000)

  service.world.settings.participation = 'unfinished'
  await page.getByRole('button', { name: 'Participate', exact: true }).click()
  await expect(page.getByText('Hi demo, we need an update')).toBeVisible()
  await page.clock.runFor(1000)
  await expect(popup).toHaveCount(0)
})

test('stories in a sheet wait below a campaign that opens above them, and then close only themselves', async ({
  app,
  page,
  service,
}) => {
  const above = aCampaign({ title: 'Opened by a message' })
  service.world.campaigns.push(above)
  await app.open({ user: 'demo@example.com' })
  await expect(page.getByText('Fresh challenges')).toBeVisible()
  const stories = [{ url: `${service.url}photos/small/sunrise.webp`, isVideo: false }]
  await app.openScene('matchVoting', { campaign: aCampaign({ id: 243, isMatch: true, stories }), noHeader: true })
  await page.getByText('Info', { exact: true }).click()
  const story = page.getByRole('button', { name: 'Continue' })
  await expect(story).toBeVisible()
  await app.openScene('campaignDetails', { id: above.id })
  await expect(page.getByText(above.title)).toBeVisible()
  await page.clock.runFor(40_000)
  await expect(page.getByText(above.title)).toBeVisible()
  await page.goBack()
  await expect(story).toBeVisible()
  await page.clock.runFor(6000)
  await expect(story).toHaveCount(0)
  await expect(page).toHaveURL(/scene=matchVoting/)
})

test('a late answer for one campaign opens nothing over the next one', async ({ app, page, service }) => {
  const plain = { stories: [], rules: [], participation: { canParticipate: true } }
  const survey = aCampaign({ ...plain, title: 'Which of them?', isSurvey: true })
  const photos = aCampaign({ ...plain, title: 'Send us one' })
  const next = aCampaign({ ...plain, title: 'The next one' })
  service.world.campaigns.push(survey, photos, next)
  await app.open({ user: 'demo@example.com' })
  await expect(page.getByText('Fresh challenges')).toBeVisible()
  for (const [campaign, path] of [
    [photos, '/api/campaigns/:id/canUserParticipate'],
    [survey, '/api/v5/redirectToTypeForm'],
  ] as const) {
    const release = service.hold(path)
    await app.openScene('campaignDetails', { id: campaign.id })
    const asked = page.waitForRequest(new RegExp(path.split('/').at(-1) ?? ''))
    const answered = page.waitForResponse(new RegExp(path.split('/').at(-1) ?? ''))
    await press(page.getByRole('button', { name: 'Participate', exact: true }))
    await asked
    await page.goBack()
    await app.openScene('campaignDetails', { id: next.id })
    await expect(page.getByText(next.title)).toBeVisible()
    release()
    await answered
    await page.clock.runFor(1000)
    await expect(page).toHaveURL(/scene=campaignDetails/)
    await page.goBack()
    await page.clock.runFor(1000)
  }
})

test('a favourite and a hidden campaign are confirmed, and the lists follow', async ({ app, page }) => {
  await app.open({ user: 'demo@example.com' })
  await page.getByRole('link', { name: /Golden Hour, No Filter/ }).click()
  await page.getByRole('button', { name: 'Add to favourites' }).click()
  await expect(page.getByText('Campaign added to favourites.')).toBeVisible()
  await page.getByRole('link', { name: 'Go to favourites' }).click()
  const favourites = page.getByRole('link', { name: /Golden Hour, No Filter/ }).last()
  await expect(favourites).toBeVisible()
  await favourites.click()
  await page.getByRole('button', { name: 'Remove from favourites' }).last().click()
  await expect(page.getByText('Campaign removed from favourites.')).toBeVisible()
  await page.getByRole('button', { name: 'Back', exact: true }).last().click()
  await expect(page.getByText('Favourites', { exact: true })).toBeVisible()
  await expect(favourites).toHaveCount(0)
  await page.goBack()
  await page.clock.runFor(3000)

  await page.getByRole('button', { name: 'More' }).click()
  await press(page.getByText('Hide challenge'))
  await press(page.getByRole('button', { name: 'Hide', exact: true }))
  await page.clock.runFor(1000)
  await expect(page.getByText('Hidden challenge.')).toBeVisible()
  await expect(page.getByText('Fresh challenges')).toBeVisible()
  await expect(page.getByRole('link', { name: /Golden Hour, No Filter/ })).toHaveCount(0)
})

test('the notice of an official ranking waits until its own campaign is visible', async ({ app, page, service }) => {
  await app.open({ user: 'demo@example.com' })
  await expect(page.getByText('Fresh challenges')).toBeVisible()
  const release = service.hold('/api/campaigns/:id/photos')
  const asked = page.waitForRequest(/224\/photos/)
  await app.openScene('campaignDetails', { id: 224 })
  await asked
  await app.openScene('campaignDetails', { id: 221 })
  await expect(page.getByText('Wild Neighbours').last()).toBeVisible()
  const answered = page.waitForResponse(/224\/photos/)
  release()
  await answered
  await page.clock.runFor(1000)
  await expect(page.getByRole('dialog')).toHaveCount(0)

  await page.goBack()
  const notice = page.getByRole('dialog').getByText('Here’s the official rank!')
  await expect(notice).toBeVisible()
  await press(page.getByRole('button', { name: 'I got it' }))
  await page.clock.runFor(1000)
  await expect(notice).toHaveCount(0)
  await page.goBack()
  await expect(page).toHaveURL(/scene=campaignsList/)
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

  // The wheel also scrolls the list while the mouse is over its tabs, which stay at the top.
  const tabs = await ranking.count()
  await scrollUntil(page, () => expect(ranking).toHaveCount(tabs + 1))
  await page.mouse.move(175, 20)
  await expect(async () => {
    await page.mouse.wheel(0, -1000)
    await expect(ranking).toHaveCount(tabs, { timeout: 100 })
  }).toPass()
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
