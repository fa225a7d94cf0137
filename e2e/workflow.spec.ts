import type { Page } from '@playwright/test'
import type { RunningService } from '../service/server.ts'
import { goToStep } from '../service/world/workflow.ts'
import { type AppInBrowser, expect, press, tapBeside, test } from './fixtures.ts'

type Step = Parameters<typeof goToStep>[2]
type Answers = Parameters<typeof goToStep>[3]

/** The demo account's entry to a campaign on Instagram. */
const ENTRY = { photo: { id: 992 }, campaign: { id: 113 } }

const entryIn = ({ world }: RunningService) => {
  const photo = world.photo(ENTRY.photo.id)
  if (!photo) throw new Error('The demo world has lost the entry')
  return photo
}

async function openAt(app: AppInBrowser, service: RunningService, step: Step, answers?: Answers) {
  goToStep(service.world, entryIn(service), step, answers)
  await app.openScene('workflowPhoto', { ...ENTRY, random: Math.random() })
}

const sent = (service: RunningService, path: string) => service.requests.filter((request) => request.path === path)
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })

test('an entry is published on Instagram, searched for, not found, and found in the end', async ({
  app,
  page,
  service,
}) => {
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write'])
  await app.open({ user: 'demo@example.com' })
  const photo = { endPublicationDate: '2099-01-01 00:00:00' }
  goToStep(service.world, entryIn(service), 'publish_photo', { photo })
  await app.openScene('campaignDetails', ENTRY.campaign)
  await button(page, 'Publish photo').click()
  await expect(page.getByRole('heading', { name: 'Photo approved!' })).toBeVisible()
  await button(page, 'Copy').click()
  await expect(page.getByText('Copied')).toBeVisible()
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe('Fingers crossed')

  const searching = page.getByRole('heading', { name: 'Photo publication in verifying status' })
  const publish = button(page, 'Publish it on Instagram')
  const mayShare = '/api/users/canShareOn/ig'
  service.replaceNext('GET', mayShare, { status: 403, body: { data: { message: 'Link your account first.' } } })
  await publish.click()
  await expect(button(page, 'Settings')).toBeVisible()
  await tapBeside(page.getByText('Link your account first.'))

  await press(publish)
  await expect(page.getByText('Download Instagram App', { exact: true })).toBeVisible()
  await button(page, 'Cancel').click()
  await expect(page.getByText('Download Instagram App', { exact: true })).toBeHidden()

  // A second press is ignored while the service hasn't answered yet.
  await page.evaluate(() => {
    if (window.phone) window.phone.answers = { 'installedApps.isInstalled': true, 'sharing.shareImage': true }
  })
  const asked = sent(service, mayShare).length
  const release = service.hold(mayShare)
  await press(publish)
  await page.clock.runFor(600)
  await publish.click()
  await expect.poll(() => sent(service, mayShare).length).toBe(asked + 1)
  release()
  await expect(searching).toBeVisible()
  const shares = await page.evaluate(() => window.phone?.calls.filter(({ name }) => name === 'sharing.shareImage'))
  expect(shares).toHaveLength(1)
  expect(shares?.[0]?.args[0]).toMatchObject({
    app: 'instagram',
    image: expect.stringMatching(/^data:image.+base64,./),
  })
  expect(sent(service, '/api/v5/shareOnInstagram').map(({ query }) => query)).toEqual([{ photo_id: '992' }])

  await expect(page.getByRole('alert')).toContainText('We are looking')
  await page.clock.runFor(5000) // until the banner no longer covers the button
  await button(page, 'Close').click()
  await expect(searching).toHaveCount(0)
  await openAt(app, service, 'not_founded_photo')
  await page.getByRole('radio', { name: 'Yes' }).click()
  await button(page, 'Ask for help').click()
  const mails = await page.evaluate(() => window.phone?.calls.filter(({ name }) => name === 'links.open'))
  expect(mails?.[0]?.args[0]).toMatch(/^mailto:support@example.com\?subject=Request%20for%20assistance/)
  await page.getByRole('radio', { name: 'No' }).click()
  await button(page, 'I have already published it').click()
  await expect(searching).toBeVisible()

  // The message comes while the preview is still open.
  await button(page, 'Preview').click()
  goToStep(service.world, entryIn(service), 'approved_photo')
  await expect(page.getByText('Campaign completed!')).toBeVisible()
  await button(page, 'Close').click()
  await expect(searching).toBeHidden()
})

test('a deadline ends while the user looks at it', async ({ app, page, service }) => {
  await app.open({ user: 'demo@example.com', time: '2031-05-05T17:59:00+02:00' })
  const publish = button(page, 'Publish it on Instagram')

  await openAt(app, service, 'publish_photo', { photo: { endPublicationDate: '2031-05-06 18:00:10' } })
  await expect(page.getByText(/^1 day 00:0\d:\d\d$/)).toBeVisible()
  await expect(publish).toBeEnabled()
  await page.clock.fastForward('24:02:00')
  await expect(page.getByText('0:00:00')).toBeVisible()
  await expect(publish).toBeDisabled()
  await button(page, 'Close').click()
  await expect(publish).toHaveCount(0)

  // Publishing is possible only from 9 to 19 each day. Outside these hours the time until the deadline is still shown.
  const campaign = { hours_start: 9, hours_end: 19 }
  await openAt(app, service, 'publish_photo', { campaign, photo: { endPublicationDate: '2031-05-08 18:00:00' } })
  await expect(publish).toBeEnabled()
  await page.clock.fastForward('01:00:00')
  await expect(publish).toBeDisabled()
  await expect(page.getByText('available only from 9 to 19')).toBeVisible()
  await expect(page.getByText(/^1 day 2\d:/)).toBeVisible()
})

test('an entry is deleted, and stays when the service refuses', async ({ app, page, service }) => {
  await app.open({ user: 'demo@example.com' })
  await openAt(app, service, 'in_approval')
  const question = page.getByText('Do you want to delete?')
  await button(page, 'Delete').click()
  await expect(question).toBeVisible()
  service.replaceNext('POST', '/api/v5/removePhotoWaiting', { body: { data: { result: -1 } } })
  await button(page, 'Delete').last().click()
  await tapBeside(page.getByText('This photo was not removed'))

  await press(button(page, 'Delete'))
  await expect(question).toBeVisible()
  await button(page, 'Delete').last().click()
  await expect(page.getByText('Deleted photo')).toBeVisible()
  await expect(page.getByText('Waiting for approval')).toBeHidden()
  expect(entryIn(service).isDelete).toBe(true)
})

test('a rejected entry leads back to its campaign, or to news of it', async ({ app, page, service }) => {
  await app.open({ user: 'demo@example.com' })
  await openAt(app, service, 'rejected_photo', { campaign: { status: 2 } })
  await expect(page.getByText('- There is a logo in the picture')).toBeVisible()
  await button(page, 'Notifications').click()
  await expect(page.getByText('You will be notified')).toBeVisible()
  expect(service.world.account(1)?.awaitedCampaigns).toEqual([ENTRY.campaign.id])

  await button(page, 'Close').click()
  await expect(page.getByText('You will be notified')).toHaveCount(0)
  await openAt(app, service, 'rejected_photo')
  await button(page, 'Participate again').click()
  await expect(button(page, 'Participate')).toBeVisible()
})

test('an approved entry shows its medals and the next level', async ({ app, page, service }) => {
  await app.open({ user: 'demo@example.com' })
  const medal = (title: string) => ({ picture: '{service}/photos/items/medal.webp', extra_data: { title } })
  goToStep(service.world, entryIn(service), 'approved_photo', {
    result: {
      badges: [medal('Top 10'), medal('Hot')],
      quality: '4.123',
      campaign_month_count: 3,
      campaign_to_next_level_count: 5,
    },
  })
  await app.openScene('campaignApproved', { photo_id: ENTRY.photo.id })
  for (const text of ['Campaign completed!', '4.123', 'Top 10 and Hot', '3/5'])
    await expect(page.getByText(text, { exact: true })).toBeVisible()
  await expect(page.getByText('2 campaigns to the next level')).toBeVisible()
  await button(page, 'Go to the profile').click()
  await expect(page.getByText('Your results')).toBeHidden()
})

test('an entry whose post was deleted is published again', async ({ app, page, service }) => {
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write'])
  await app.open({ user: 'demo@example.com', time: '2031-05-05T23:30:00+02:00' })
  const link = { type: 'republishing_photo', photo_id: ENTRY.photo.id }
  const check = '/api/v5/checkIfRepublishingIsPossible'
  service.replaceNext('GET', check, { status: 500 })
  await app.openScene('deletedPhotoScan', { link })
  await expect(page.getByText('This photo was not loaded')).toBeVisible()
  await button(page, 'Cancel').click()
  await expect(page.getByText('Explore')).toBeVisible()

  service.replaceNext('GET', check, { status: 500 })
  await app.openScene('deletedPhotoScan', { link })
  await expect(page.getByText('This photo was not loaded')).toBeVisible()
  await page.evaluate(() => window.phone?.back())
  await expect(page.getByText('Explore')).toBeVisible()

  const entry = { photo_id: 992, photo_url: `${service.url}photos/items/star.webp`, notification_type: 4 }
  const body = { data: { ...entry, social_name: 'Facebook e Instagram', campaign_hashtag: '#moss' } }
  service.replaceNext('GET', check, { body })
  await app.openScene('deletedPhotoScan', { link })
  await expect(page.getByText('#moss')).toBeVisible()
  await expect(page.getByText('9 hours')).toBeVisible()
  await page.evaluate(() => {
    if (!window.phone) return
    window.phone.answers = { 'installedApps.isInstalled': true, 'facebook.canShare': true }
    window.phone.answers['facebook.share'] = new Error('The app is broken')
  })
  await button(page, 'Publish it on Instagram').waitFor()
  await button(page, 'Publish it on Facebook').click()
  await expect(page.getByText("We're not able to open your Facebook")).toBeVisible()
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe('#moss')
})
