import type { Locator, Page } from '@playwright/test'
import type { RunningService } from '../service/server.ts'
import { isAbout, type Subject } from '../service/world/comments.ts'
import { sendMessage } from '../service/world/pushMessages.ts'
import { type AppInBrowser, expect, test } from './fixtures.ts'

const DEMO = 'demo@example.com'

const field = (page: Page) => page.getByLabel('Write a comment')
const send = (page: Page) => page.getByRole('button', { name: 'Send' }).last()
const thread = (page: Page) => page.getByTestId('comments').last()

const commentsAbout = ({ world }: RunningService, subject: Subject) => world.comments.filter(isAbout(subject))

async function closeMessage(page: Page, text: string) {
  await expect(page.getByText(text)).toBeVisible()
  await page.goBack()
  await expect(page.getByText(text)).toBeHidden()
  await page.clock.runFor(1000) // a button ignores a second press that follows at once
}

const hold = (comment: Locator) => comment.click({ delay: 700 })

test('a comment from a photo’s card: a refused one stays in the field, an accepted one counts on every card', async ({
  app,
  page,
  service,
}) => {
  await app.open({ user: DEMO })
  await page.getByTestId('tab-dashboard').click()
  const card = page.getByTestId('feed')
  const count = (list: Locator) => list.getByRole('link', { name: /^\d+ Comments?$/ }).first()
  const before = Number.parseInt(await count(card).innerText(), 10)
  await card.getByText('Write a comment').first().click()

  await expect(field(page)).toBeFocused()
  await field(page).pressSequentially('Look, @mir')
  await page.getByTestId('tagging').getByText('mira.hollis').click()
  await expect(field(page)).toHaveValue('Look, @mira.hollis ')

  service.replaceNext('POST', '/api/photo-comments/store/:photo', { status: 500 })
  await send(page).click()
  await closeMessage(page, 'An error has occurred.')
  await expect(field(page)).toHaveValue('Look, @mira.hollis ')
  await send(page).click()
  await expect(thread(page).getByText('@mira.hollis')).toBeVisible()
  await expect(field(page)).toHaveValue('')
  const sent = service.requests.findLast(({ path }) => path.startsWith('/api/photo-comments/store'))
  expect(sent?.query.taggedUsers).toBe('[{"id":11,"name":"@mira.hollis"}]')

  await page.goBack()
  await expect(count(card)).toContainText(`${before + 1} Comment`)

  await app.openScene('photoGallery', { photoId: Number(sent?.path.split('/').at(-1)) })
  await expect(count(page.getByTestId('gallery'))).toContainText(`${before + 1} Comment`)
  await count(page.getByTestId('gallery')).click()
  await expect(thread(page).getByText('@mira.hollis')).toBeVisible()
})

test('a notification opens a long thread at its comment; others come above it, and one is deleted', async ({
  app,
  page,
  service,
}) => {
  await app.open({ user: DEMO })
  const demo = service.world.accountOfEmail(DEMO)
  await expect.poll(() => demo?.devices.length).toBe(1)
  await app.pressBanner(() => demo && sendMessage(service.world, demo, 'comment'))
  await expect(page).toHaveURL(/scene=photoCommentsDetail/)

  const photo = service.world.photos.find(({ commentsCount }) => commentsCount === 64)
  const subject: Subject = { kind: 'photo', id: photo?.id ?? 0 }
  const comments = commentsAbout(service, subject)
  const rows = () => thread(page).getByText('Reply').count()
  const highlighted = thread(page).getByTestId('context')
  await expect(highlighted).toBeInViewport()
  await expect(highlighted).toContainText(service.world.account(comments[20]?.userId)?.name ?? '')
  expect(await rows()).toBe(15)
  // A page that has failed can be requested again.
  service.replaceNext('GET', '/api/photo-comments', { status: 500 })
  await thread(page).getByText('See previous comments').click()
  await closeMessage(page, 'An error has occurred. Please try again.')
  await thread(page).getByText('See previous comments').click()
  const asked = () =>
    service.requests.filter(({ path }) => path === '/api/photo-comments').map(({ query }) => query.page)
  await expect.poll(asked).toEqual(['1', '4', '4'])
  await page.clock.runFor(1000)
  await thread(page).getByText('See previous comments').click()
  await expect(thread(page).getByText('See previous comments')).toBeHidden()
  expect(asked()).toEqual(['1', '4', '4', '5'])

  await hold(highlighted.getByText(/ago$/))
  await page.getByText('Delete comment').click()
  await expect(page.getByText('Comment deleted.')).toBeVisible()
  expect(commentsAbout(service, subject)).toHaveLength(63)
})

test('the newest comments stay above the keyboard, also if they load after it has opened', async ({
  app,
  page,
  service,
}) => {
  const photo = service.world.photos.find(({ commentsCount }) => commentsCount === 64)
  const newest = commentsAbout(service, { kind: 'photo', id: photo?.id ?? 0 }).at(-1)
  const name = service.world.account(newest?.userId)?.name ?? ''
  const openThread = (focusInput: boolean) =>
    app.openScene('photoCommentsDetail', { photoId: photo?.id, campaignId: photo?.campaignId, focusInput })
  await app.open({ user: DEMO })
  await page.evaluate(() => Object.assign(window.phone?.answers ?? {}, { 'keyboard.height': 250 }))

  await openThread(false)
  const last = thread(page).getByText(name, { exact: true }).last()
  await expect(last).not.toBeInViewport()
  await field(page).click()
  await expect(last).toBeInViewport({ ratio: 1 })

  await page.goBack()
  const release = service.hold('/api/photo-comments')
  await openThread(true)
  await expect(field(page)).toBeFocused()
  await page.clock.runFor(500)
  release()
  await expect(last).toBeInViewport({ ratio: 1 })
})

test('a post with a picture and a mention waits for its approval', async ({ app, page, service }) => {
  await app.open({ user: DEMO })
  await expect(page.getByText('Fresh challenges')).toBeVisible()
  await app.openScene('postsList', { campaignId: 101, title: 'Golden Hour' })
  await page.getByText('Write something').click()
  await page.getByText('Ok', { exact: true }).click()
  await page.clock.runFor(1000)
  await page.goBack()
  await page.clock.runFor(1000)
  await page.getByText('Write something').click()
  await page.getByText('Don’t show this message anymore').click()
  await page.getByText('Ok', { exact: true }).click()
  const chooser = page.waitForEvent('filechooser')
  await page.getByText('Add an image to your post').click()
  await (await chooser).setFiles('service/photos/pier.webp')
  await expect(page.getByText('Add an image to your post')).toBeHidden()
  await page.getByLabel('What do you want to tell us?').pressSequentially('Seen by @mir')
  await page.getByTestId('tagging').getByText('mira.hollis').click()
  await page.getByText('Publish', { exact: true }).click()
  await expect(page.getByText("Your post has been sent and it's in approving status.")).toBeVisible()
  await page.goBack()
  await expect(page.getByTestId('posts').getByText('@mira.hollis')).toBeVisible()
  expect(service.world.posts.at(-1)?.path).toContain('_w1080_h')
  expect(JSON.parse((await app.stored('userData')) ?? '')).toMatchObject({ noLongerDisplayPostCreation: true })
})

test('a comment on a post is answered and reported', async ({ app, page, service }) => {
  const [comment] = commentsAbout(service, { kind: 'post', id: 3 })
  const author = service.world.account(comment?.userId)?.name ?? ''
  await app.open({ user: DEMO })
  await expect(page.getByText('Fresh challenges')).toBeVisible()
  await app.openScene('postDetail', { postId: 3, campaignId: 101, commentId: comment?.id })
  const row = thread(page).getByTestId('context')
  await row.getByText('Reply').click()
  await expect(field(page)).toHaveValue(`@${author} `)
  await field(page).pressSequentially('thank you')
  await send(page).click()
  await expect(thread(page).getByText('thank you')).toBeVisible()
  await expect(thread(page).getByText('4 Comments')).toBeVisible()

  const report = async () => {
    await hold(row.getByText(/ago/))
    return page.getByRole('button', { name: 'Report', exact: true })
  }
  await (await report()).click()
  await page.getByText('Spam or advertising').click()
  await page.getByRole('button', { name: 'Report', exact: true }).click()
  await expect(page.getByText('Thanks for your feedback!')).toBeVisible()
  await page.goBack()
  expect(comment?.reports).toContainEqual(expect.objectContaining({ userId: 1, reason: 'spam' }))
  await expect(await report()).toBeDisabled()
})

async function openPost(app: AppInBrowser, page: Page, user: string | null) {
  await app.open({ user })
  await expect(page.getByText('Fresh challenges')).toBeVisible()
  await app.openScene('postDetail', { postId: 3, campaignId: 101 })
  await expect(thread(page).getByText('3 Comments')).toBeVisible()
}

test('a banned user reads only', async ({ app, page, service }) => {
  Object.assign(service.world.accountOfEmail(DEMO) ?? {}, { isBannedFromDiscussions: true })
  await openPost(app, page, DEMO)
  await expect(page.getByText("You can't comment because you have been banned.")).toBeVisible()
  await expect(thread(page).getByText('Reply')).toHaveCount(0)
  await expect(thread(page).getByRole('checkbox')).toHaveCount(0)
})

test('a guest who wants to write is asked to sign in', async ({ app, page, service }) => {
  await openPost(app, page, null)
  for (const thing of [page.getByText('Write a comment'), thread(page).getByText('Reply').first()]) {
    await thing.click()
    await expect(page.getByRole('dialog')).toBeVisible()
    await page.goBack()
    await expect(page.getByRole('dialog')).toHaveCount(0)
  }
  expect(service.requests.filter(({ method }) => method === 'POST')).toEqual([])
})
