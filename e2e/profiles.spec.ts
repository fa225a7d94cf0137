import type { Page } from '@playwright/test'
import { aCampaign, aPhoto } from '../service/builders.ts'
import { expect, scrollUntil, test } from './fixtures.ts'

const openOwn = (page: Page) => page.getByTestId('tab-userProfile').click()
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
/** An entry of the grid, with its status text. */
const entry = (page: Page, caption: string) => button(page, caption).locator('..')

test('every entry shows its author its status and the next step', async ({ app, page, service }) => {
  const { world } = service
  const plain = aCampaign()
  const inVote = aCampaign({ title: 'In vote', isChallenge: true, hasStartedRandomRanking: true })
  world.campaigns.push(plain, inVote)
  const states = [
    { message: 'sent', approvalStatus: 0, status: 'In approvalDetail' },
    { message: 'passed', approvalStatus: 3, status: 'Photo approved!Publish' },
    { message: 'missing', approvalStatus: 5, foundByScan: false, status: 'Photo not foundDetail' },
    { message: 'looked for', approvalStatus: 6, status: 'PendingDetail' },
    { message: 'rejected', approvalStatus: -1, status: 'Detail' },
    { message: 'voted', campaignId: inVote.id, status: 'Photos in challengeGo to the challenge' },
  ]
  const hidden = { message: 'hidden', isHide: true, status: '' }
  world.photos = [...states, hidden].map(({ status, ...fields }) =>
    aPhoto({ userId: 1, campaignId: plain.id, ...fields }),
  )
  await app.open({ user: 'demo@example.com' })
  await openOwn(page)
  for (const { message, status } of states) await expect(entry(page, message)).toHaveText(status)
  await expect(entry(page, 'hidden').getByLabel('not-visible')).toBeVisible()

  await expect(button(page, 'passed')).toBeDisabled()
  await button(page, 'Publish').click()
  await expect(page.getByRole('heading', { name: 'Photo approved!' })).toBeVisible()
  await page.goBack()
  await button(page, 'Go to the challenge').click()
  await expect(page.getByText('In vote').first()).toBeVisible()
})

test('a star given on the wall is there in the author’s profile', async ({ app, page, service }) => {
  const { world } = service
  world.photos = ['First', 'Second'].map((message) => aPhoto({ userId: 11, campaignId: 107, message, likesCount: 6 }))
  await app.open({ user: 'demo@example.com' })
  await page.getByTestId('tab-dashboard').click()
  await expect(button(page, 'Still Water')).toBeVisible() // the challenges move the photos down when they appear
  const star = page.getByRole('checkbox', { name: 'Stars' }).nth(1)
  await star.scrollIntoViewIfNeeded()
  await expect(star).toBeInViewport() // scrolling would cancel the press
  await star.click()
  await expect.poll(() => world.photos[1]?.likesCount).toBe(7)

  await page.getByText('mira.hollis').first().click()
  await button(page, 'Second').click()
  await expect(page.getByRole('heading', { name: "mira.hollis's photos" })).toBeVisible()
  await expect(page.getByTestId('gallery').getByRole('checkbox', { name: 'Stars' }).last()).toBeChecked()
})

test('users with private entries have to accept a follower first', async ({ app, page, service }) => {
  const { world } = service
  const viewer = world.account(1)
  const person = world.accounts.find(({ id, isPrivate }) => isPrivate && !viewer?.following.includes(id))
  if (!viewer || !person) throw new Error('The demo account follows everybody')
  person.followRequests = []
  world.photos = [aPhoto({ userId: person.id, campaignId: 107, message: 'For friends' })]
  await app.open({ user: 'demo@example.com' })
  await app.openScene('otherProfile', { id: person.id })
  await expect(page.getByText(`${person.name}'s campaigns are private`)).toBeVisible()
  await button(page, 'Follow').click()
  await expect(button(page, 'Waiting')).toBeVisible()

  viewer.following.push(person.id)
  person.followRequests = []
  await app.swipe([175, 300], [175, 500])
  await expect(button(page, 'For friends')).toBeVisible()
  await expect(button(page, 'Following')).toBeVisible()
})

test('a follow button shows the user’s last choice', async ({ app, page, service }) => {
  const { world } = service
  const viewer = world.account(1)
  const person = world.accounts.find(({ isPrivate, following }) => isPrivate && following.includes(1))
  if (!viewer || !person) throw new Error('Nobody who follows the demo account is private')
  viewer.following = []
  person.followRequests = []
  const row = page.getByRole('link').filter({ hasText: person.name })
  const pull = () => app.swipe([175, 300], [175, 500])
  await app.open({ user: 'demo@example.com' })
  await app.openScene('profileFollowDetail', { title: 'Mine' })
  await row.getByText('Follow', { exact: true }).click()
  await expect(row.getByText('Waiting')).toBeVisible()
  person.followRequests = [] // refused
  await pull()
  await expect(row.getByText('Follow', { exact: true })).toBeVisible()

  await row.click()
  await expect(button(page, 'Follow')).toBeVisible()
  const release = service.hold('/api/v5/getFollowingStatus')
  person.biography = 'Likes fog'
  await pull()
  await expect.poll(() => service.requests.filter(({ path }) => path === '/api/v5/getFollowingStatus').length).toBe(2)
  await button(page, 'Follow').click()
  await expect(button(page, 'Waiting')).toBeVisible()
  release()
  await expect(page.getByText('Likes fog')).toBeVisible()
  await expect(button(page, 'Waiting')).toBeVisible()
})

test('a double tap on an answer to a request only answers it', async ({ app, page, service }) => {
  await app.open({ user: 'demo@example.com' })
  await app.openScene('profileFollowDetail', { title: 'Mine' })
  await expect(button(page, 'Reject')).toHaveCount(2)
  await button(page, 'Reject').first().dblclick()
  await button(page, 'Accept').dblclick()
  const sent = () => service.requests.filter(({ path }) => /toggleFollow|confirmFollower/.test(path))
  await expect.poll(() => sent().map(({ query }) => query.confirm)).toEqual(['-1', '0'])
  await expect(page).toHaveURL(/scene=profileFollowDetail/)
})

test('the videos begin with the first one, however far the photos are scrolled', async ({ app, page, service }) => {
  const { world } = service
  const [photos, videos] = [aCampaign(), aCampaign({ mediaType: 'video' })]
  world.campaigns.push(photos, videos)
  const many = [...Array(45).keys()]
  const entries = (campaignId: number, name: string) =>
    many.map((number) => aPhoto({ userId: 1, campaignId, message: `${name} ${number}` }))
  world.photos = [...entries(photos.id, 'Photo'), ...entries(videos.id, 'Video')]
  await app.open({ user: 'demo@example.com' })
  await openOwn(page)
  const score = page.getByRole('button', { name: /^SOCIAL POWER/ })
  const show = (tab: string) => page.getByRole('tab', { name: tab }).first().click()
  await show('Videos')
  await expect(button(page, 'Video 0')).toBeInViewport()
  await show('Photos')
  await scrollUntil(page, () => expect(button(page, 'Photo 30')).toBeInViewport({ timeout: 100 }), 500)
  await show('Videos')
  await expect(button(page, 'Video 0')).toBeInViewport()
  await expect(score).not.toBeInViewport()
})

test('a draft is deleted only when that is confirmed', async ({ app, page, service }) => {
  await app.open({ user: 'demo@example.com' })
  await openOwn(page)
  await page.getByRole('tab', { name: 'Campaigns' }).last().click()
  const profile = page.getByTestId('profile')
  await expect(profile.getByText('Bridges We Cross')).toBeVisible()
  await page.getByRole('radio', { name: 'Drafts' }).click()
  const draft = profile.getByText('Things That Float')
  for (const answer of ['Cancel', 'Confirm']) {
    await draft.click()
    await page.clock.runFor(500)
    await button(page, 'Delete').click()
    await page.clock.runFor(1000)
    await button(page, answer).click()
    await page.clock.runFor(1000)
    await expect(page.getByText('Delete draft')).toBeHidden()
    expect(service.world.drafts).toHaveLength(answer === 'Cancel' ? 2 : 1)
  }
  await expect(draft).toBeHidden()
  await expect(page.getByText('The Longest Shadow')).toBeVisible()
})

test('new trophies are celebrated when the app starts', async ({ app, page, service }) => {
  const trophy = { description: '', image: `${service.url}photos/items/trophy.webp`, unlocked: true }
  const demo = service.world.account(1)
  if (demo) demo.newBadges = ['On fire', 'Regular'].map((name, id) => ({ ...trophy, id, name }))
  await app.open({ user: 'demo@example.com' })
  await expect(page.getByText("You've unlocked 2 new trophies")).toBeVisible()
  await page.clock.runFor(1000)
  await app.swipe([300, 350], [50, 350])
  await expect(page.getByText('Regular')).toBeInViewport()
  await button(page, 'Continue').click()
  await expect(page.getByText('Wonderful!')).toBeHidden()
})
