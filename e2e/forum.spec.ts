import type { Page } from '@playwright/test'
import { expect, press, test } from './fixtures.ts'

const FORUM = { title: 'Discussion', campaignId: 101 }

const rows = (page: Page, text: string | RegExp) => page.getByTestId('post').filter({ hasText: text })

const popup = (page: Page) => page.getByRole('dialog')

/** Chooses a reason in the sheet, which then stays open and says thanks. */
async function giveReason(page: Page, button: string) {
  const sheet = popup(page)
  await expect(sheet.getByText('Spam or advertising')).toBeVisible()
  await page.clock.runFor(500) // the sheet ignores a press that follows at once
  await sheet.getByText('Spam or advertising').click()
  await sheet.getByRole('button', { name: button }).click()
  await expect(sheet.getByText('Thanks for your feedback!')).toBeVisible()
  await page.keyboard.press('Escape')
  await page.clock.runFor(1000)
  await expect(sheet).toHaveCount(0)
}

test('a campaign’s forum is read to its end, liked and left', async ({ app, page, service }) => {
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write'])
  await app.open({ user: 'demo@example.com' })
  await page.getByRole('link', { name: /Golden Hour, No Filter/ }).click()
  await page.getByText('Join the discussion').click()
  const own = rows(page, 'demo').first()
  await expect(own).toContainText('Found this spot by accident')

  const heart = own.getByRole('checkbox', { name: 'Likes' })
  const likes = own.getByRole('link', { name: 'Likes' })
  await expect(likes).toContainText('3')
  await heart.click()
  await expect(likes).toContainText('4')
  // The app shows the like before it sends the request. Wait for that, so that the replaced answer is for the next
  // request.
  await expect.poll(() => service.requests.some(({ path }) => path.startsWith('/api/campaign-posts/like/'))).toBe(true)
  service.replaceNext('POST', '/api/campaign-posts/like/:id', { status: 500 })
  await press(heart)
  await expect(popup(page)).toContainText('An error has occurred.')
  await page.keyboard.press('Escape')
  await page.clock.runFor(1000)
  await expect(heart).toBeChecked()
  await expect(likes).toContainText('4')
  await likes.click()
  await expect(page.getByTestId('users').getByText('demo')).toBeVisible()
  await page.goBack()
  await page.clock.runFor(1000)

  const choose = async (entry: string) => {
    await own.getByRole('button', { name: 'More' }).click()
    await press(page.getByText(entry, { exact: true }))
    await page.clock.runFor(1000)
  }
  await choose('Copy text')
  await expect(page.getByText('Post text copied.')).toBeVisible()
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe(
    'Found this spot by accident. Not for the campaign, just because.',
  )
  await choose('Turn off notifications')
  await expect(page.getByText('Notifications off.')).toBeVisible()
  Object.assign(service.world.accounts[0] ?? {}, { discussionNotifications: false })
  await choose('Turn on notifications')
  await expect(popup(page)).toContainText('you will receive all other discussion notifications')
  await popup(page).getByRole('button', { name: 'Confirm' }).click()
  await expect(page.getByText('Notifications on.')).toBeVisible()
  expect(service.world.accounts[0]?.discussionNotifications).toBe(true)

  const last = rows(page, 'ivo.lasko') // the oldest of 24 posts
  await page.mouse.move(175, 300)
  await expect(async () => {
    await page.mouse.wheel(0, 2000)
    await expect(last).toBeInViewport({ timeout: 500 })
  }).toPass()
  const pages = service.requests.filter(({ path }) => path === '/api/campaign-posts').map(({ query }) => query.page)
  expect(pages).toEqual(['1', '2', '3'])
})

test('an author deletes a waiting post, and pulling down loads new posts', async ({ app, page, service }) => {
  await app.open({ user: 'demo@example.com' })
  await app.openScene('postsList', FORUM)
  await page.getByRole('radio', { name: 'In approval' }).click()
  await expect(rows(page, 'demo')).toHaveCount(1)
  await rows(page, 'demo').getByRole('button', { name: 'More' }).click()
  await press(page.getByText('Delete post in approving status'))
  await page.clock.runFor(1000)
  await expect(page.getByText('There are no posts to be approved.')).toBeVisible()
  Object.assign(service.world.posts[0] ?? {}, { moderationStatus: 'WAITING' })
  await app.swipe([175, 300], [175, 500])
  await expect(rows(page, 'demo')).toHaveCount(1)
})

test('a moderator publishes, rejects and deletes posts', async ({ app, page, service }) => {
  await app.open({ user: 'demo@example.com' })
  await app.openScene('postsList', { title: 'Discussion', campaignId: 103, selectedFilter: 'WAITING' })
  await rows(page, 'otis.brandt').getByRole('button', { name: 'Accept' }).click()
  await popup(page).getByRole('button', { name: 'Publish' }).click()
  await page.clock.runFor(1000)
  await expect(rows(page, 'otis.brandt')).toHaveCount(0)
  await rows(page, 'lucia.sandri').getByRole('button', { name: 'Reject' }).click()
  await giveReason(page, 'Reject')
  await expect(page.getByText('There are no posts to be approved.')).toBeVisible()

  await page.getByRole('radio', { name: 'Published' }).click()
  const published = rows(page, 'otis.brandt')
  await expect(published).toContainText(/Moderated by.*demo/)
  await published.getByRole('button', { name: 'More' }).click()
  await press(page.getByText('Delete post', { exact: true }))
  await page.clock.runFor(1000)
  await giveReason(page, 'Delete')
  await expect(published).toHaveCount(0)
  const judgements = service.requests.filter(({ path }) => path === '/api/campaign-posts/moderate')
  expect(judgements.map(({ query }) => [query.moderationStatus, query.rejectionMessage])).toEqual([
    ['APPROVED', undefined],
    ['REJECTED', 'spam'],
    ['DELETED', 'spam'],
  ])
})

test('of two reported comments one is deleted and one stays', async ({ app, page, service }) => {
  const [first, second] = service.world.comments.filter(({ about }) => about.kind === 'post' && about.id === 29)
  const reports = [{ userId: 12, reason: 'rude', createdAt: '2030-01-01 10:00:00' }]
  Object.assign(first ?? {}, { message: '<p>Buy my lens</p>', reports })
  Object.assign(second ?? {}, { message: '<p>Buy a better lens</p>', reports })
  await app.open({ user: 'demo@example.com' })
  await app.openScene('postsList', { title: 'Discussion', campaignId: 103 })
  await page.getByRole('radio', { name: 'Reported' }).click()
  const reported = (text: string) => page.getByTestId('reported').filter({ hasText: text })

  await reported('Buy my lens').getByRole('button', { name: 'Read the post' }).click()
  await expect(page.getByPlaceholder('Write a comment')).toBeVisible()
  await expect(page.getByText('Buy my lens').last()).toBeVisible()
  await page.goBack()
  await page.clock.runFor(1000)

  await reported('Buy my lens').getByRole('button', { name: 'Delete' }).click()
  await giveReason(page, 'Delete')
  await expect(reported('Buy my lens')).toHaveCount(0)
  await reported('Buy a better lens').getByRole('button', { name: 'Solve' }).click()
  await expect(page.getByText('Report solved.')).toBeVisible()
  await expect(page.getByText('There are no reported posts')).toBeVisible()
  expect(service.world.comments).not.toContain(first)
  expect(service.world.comments).toContain(second)
})

test('a user banned from discussions can still read them', async ({ app, page, service }) => {
  Object.assign(service.world.accounts[0] ?? {}, { isBannedFromDiscussions: true })
  await app.open({ user: 'demo@example.com' })
  await app.openScene('postsList', FORUM)
  await expect(page.getByText("You can't write a post. You have been banned.")).toBeVisible()
  await expect(rows(page, 'demo').getByRole('link', { name: 'Likes' })).toBeVisible()
  await expect(page.getByRole('checkbox', { name: 'Likes' })).toHaveCount(0)
})

test('a guest can read a forum, and is asked to sign in for everything else', async ({ app, page }) => {
  await app.open({ user: null })
  await app.openScene('postsList', FORUM)
  const row = rows(page, 'demo')
  for (const target of [
    row.getByRole('checkbox', { name: 'Likes' }),
    row.getByRole('button', { name: 'More' }),
    page.getByText('Write something'),
  ]) {
    await target.click()
    await page.clock.runFor(1000)
    await expect(page).toHaveURL(/scene=modalauthentication/)
    await page.goBack()
    await page.clock.runFor(1000)
    await expect(page).not.toHaveURL(/scene=modalauthentication/)
  }
})
