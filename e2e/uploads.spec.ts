import { createServer, request } from 'node:http'
import type { AddressInfo } from 'node:net'
import type { Page, Request } from '@playwright/test'
import { aCampaign } from '../service/builders.ts'
import type { RunningService } from '../service/server.ts'
import { type AppInBrowser, expect, press, test } from './fixtures.ts'

const POST_PHOTO = '/api/v5/postPhoto'

/** Stores interrupted uploads, as if the page had been closed too early. The next start sends them. */
async function cutOffUploads(page: Page, service: RunningService, count = 1, content = 'picture') {
  const campaigns = Array.from({ length: count }, () => aCampaign())
  service.world.campaigns.push(...campaigns)
  // A second after its start, the running app sends what is stored: only the next start may find these.
  await expect(page.locator('#splash')).toHaveCount(0)
  await page.clock.runFor(1500)
  await page.evaluate(
    async ([ids, text]) => {
      const files = await caches.open('uploadFiles')
      const entries = ids.map((campaign_id) => {
        const photo = `/kept-uploads/photo${campaign_id}.jpeg`
        const entry = { photo, campaign_id, title: '', campaign_picture: '', salable: 0, origin: 'ios', isVideo: false }
        return { ...entry, message: 'Cut off' }
      })
      for (const { photo } of entries) await files.put(photo, new Response(new Blob([text], { type: 'image/jpeg' })))
      localStorage.setItem('uploadContents', JSON.stringify(entries))
    },
    [campaigns.map(({ id }) => id), content] as const,
  )
  return campaigns
}

/** Opens the app with an interrupted upload, which the service doesn't accept either. */
async function openWithFailedUpload(app: AppInBrowser, page: Page, service: RunningService) {
  await app.open({ user: 'demo@example.com' })
  await cutOffUploads(page, service)
  service.replaceNext('POST', POST_PHOTO, { status: 500 })
  await page.reload()
}

/**
 * Starts a proxy to the service that interrupts every upload until `mend` is called. `pointOf` says where: 0 to 1 is in
 * the request, 1 to 2 in its answer.
 */
async function startBadConnection(service: RunningService, pointOf: (campaignId: number) => number) {
  let isBad = true
  const server = createServer((incoming, response) => {
    const address = new URL(incoming.url ?? '', service.url)
    const isCut = isBad && address.pathname === POST_PHOTO && incoming.method === 'POST'
    const point = isCut ? pointOf(Number(address.searchParams.get('campaign_id'))) : 2
    const { method, headers } = incoming
    const onward = request(address, { method, headers }, async (answer) => {
      const body = Buffer.concat(await answer.toArray())
      if (point <= 1) return incoming.socket.destroy()
      response.writeHead(answer.statusCode ?? 0, answer.headers)
      if (!isCut) return response.end(body)
      response.write(body.subarray(0, (point - 1) * body.length), () => incoming.socket.destroy())
    })
    onward.on('error', () => incoming.socket.destroy())
    let left = point * Number(headers['content-length'] ?? 0)
    incoming.on('data', (piece: Buffer) => {
      onward.write(piece.subarray(0, left))
      left -= piece.length
      if (left < 0) onward.destroy()
    })
    incoming.on('end', () => onward.end())
  })
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve))
  return {
    url: `http://127.0.0.1:${(server.address() as AddressInfo).port}/`,
    mend() {
      isBad = false
    },
    close() {
      server.closeAllConnections()
      server.close()
    },
  }
}

test('an upload interrupted by a reload is sent again, and arrives once', async ({ app, page, service }) => {
  await app.open({ user: 'demo@example.com' })
  await cutOffUploads(page, service)

  const uploads = () => service.requests.filter(({ path }) => path === POST_PHOTO)
  const arrived = () => uploads().filter(({ files }) => files[0]?.size === 'picture'.length).length
  const release = service.hold(POST_PHOTO)
  await page.reload()
  await expect.poll(arrived).toBe(1)
  await page.reload()
  await expect.poll(arrived).toBe(2)
  release()
  await expect.poll(() => app.stored('uploadContents')).toBe('[]')
  expect(service.world.photos.filter(({ message }) => message === 'Cut off')).toHaveLength(1)

  // Nothing is left to send.
  await page.reload()
  await page.clock.runFor(5000)
  expect(uploads()).toHaveLength(2)
})

/** Opens the app in a second tab, which finds the upload that the first tab is sending. */
async function openSecondTab(app: AppInBrowser, page: Page, service: RunningService) {
  await app.open({ user: 'demo@example.com' })
  await cutOffUploads(page, service)
  const release = service.hold(POST_PHOTO)
  const sent = () => service.requests.filter(({ path }) => path === POST_PHOTO).length
  await page.reload()
  await expect.poll(sent).toBe(1)
  const second = await page.context().newPage()
  await second.goto(page.url())
  const locks = () => second.evaluate(async () => Object.values(await navigator.locks.query()).flat().length)
  await expect.poll(locks).toBe(2)
  return { second, locks, sent, release }
}

test('an upload that one tab is sending is not sent by another one', async ({ app, page, service }) => {
  const { second, locks, sent, release } = await openSecondTab(app, page, service)
  release()
  await expect.poll(locks).toBe(0)
  expect(sent()).toBe(1)
  await expect(second.getByText('Upload')).toBeHidden()
})

test('an upload whose tab is closed is sent by another one', async ({ app, page, service }) => {
  const { second, sent, release } = await openSecondTab(app, page, service)
  await page.close()
  await expect.poll(sent).toBe(2)
  release()
  await expect.poll(() => second.evaluate(() => localStorage.getItem('uploadContents'))).toBe('[]')
})

test('a failed upload that one tab has sent again disappears in another tab on its next try', async ({
  app,
  page,
  service,
}) => {
  await openWithFailedUpload(app, page, service)
  const failedIn = (tab: Page) => tab.getByText('Upload error, please try again later')
  await expect(failedIn(page)).toBeVisible()
  const second = await page.context().newPage()
  await second.goto(page.url())
  await expect(failedIn(second)).toBeVisible()
  for (const tab of [page, second]) {
    await tab.getByRole('button', { name: 'Try again' }).click()
    await expect(failedIn(tab)).toBeHidden()
    for (const list of ['uploadContents', 'failedUploads']) await expect.poll(() => app.stored(list)).toBe('[]')
  }
  expect(service.world.photos.filter(({ message }) => message === 'Cut off')).toHaveLength(1)
})

test('an upload that is tried again too late is refused with the reason, and does not come back', async ({
  app,
  page,
  service,
}) => {
  await openWithFailedUpload(app, page, service)
  service.world.settings.participation = 'refused'
  await press(page.getByRole('button', { name: 'Try again' }))
  await expect(page.getByRole('dialog')).toContainText('closed')
  for (const list of ['uploadContents', 'failedUploads']) await expect.poll(() => app.stored(list)).toBe('[]')
})

test('an upload that fails comes back into view, and waits there for a connection', async ({ app, page, service }) => {
  const uploading = page.getByText('Uploading…')
  const failed = page.getByText('Upload error, please try again later')
  const retry = page.getByRole('button', { name: 'Try again' })

  await app.open({ user: 'demo@example.com' })
  await cutOffUploads(page, service)
  service.replaceNext('POST', POST_PHOTO, { status: 500 })
  const release = service.hold(POST_PHOTO)
  await page.reload()
  await expect(uploading).toBeVisible()
  await page.getByRole('button', { name: 'Close' }).click()
  await expect(uploading).toBeHidden()
  release()
  await expect(failed).toBeVisible()

  await page.context().setOffline(true)
  const isUpload = (request: Request) => request.url().includes(POST_PHOTO)
  await Promise.all([page.waitForEvent('requestfailed', isUpload), retry.click()])
  await page.clock.runFor(1000)
  await page.context().setOffline(false)
  await expect(failed).toBeVisible()
  await retry.click()
  await expect(failed).toBeHidden()
  await expect.poll(() => service.world.photos.filter(({ message }) => message === 'Cut off').length).toBe(1)
})

test('an upload whose session ends waits for its own user, whoever signs in meanwhile', async ({
  app,
  page,
  service,
}) => {
  const failed = page.getByText('Upload error, please try again later')
  await app.open({ user: 'demo@example.com' })
  await cutOffUploads(page, service)
  service.replaceNext('POST', POST_PHOTO, { status: 401 })
  await page.reload()
  await app.isSignedOut()
  await app.signIn('newcomer@example.com')
  await expect(page.getByRole('dialog')).toHaveCount(0)
  await expect(failed).toHaveCount(0)
  await app.signOut()

  await app.signIn('demo@example.com')
  await press(page.getByRole('button', { name: 'Try again' }))
  await expect(failed).toBeHidden()
  const owners = () => service.world.photos.filter(({ message }) => message === 'Cut off').map(({ userId }) => userId)
  await expect.poll(owners).toEqual([service.world.accountOfEmail('demo@example.com')?.id])
})

test('signing out deletes the pictures of failed uploads', async ({ app, page, service }) => {
  await openWithFailedUpload(app, page, service)
  await expect(page.getByText('Upload error, please try again later')).toBeVisible()
  await app.signOut()
  await expect.poll(() => page.evaluate(async () => (await (await caches.open('uploadFiles')).keys()).length)).toBe(0)
})

test('wherever the connection breaks, an upload arrives once, or can be tried again', async ({
  app,
  page,
  service,
}) => {
  const count = Number(process.env.CUTS ?? 8)
  const connection = await startBadConnection(service, (id) => ((id % count) * 2) / count)
  const failed = page.getByText('Upload error, please try again later')
  await app.open({ user: 'demo@example.com', phone: { service: connection.url } })
  await cutOffUploads(page, service, count, 'picture'.repeat(20_000))
  for (const _start of [1, 2]) {
    await page.reload()
    await expect(failed).toHaveCount(count)
  }

  connection.mend()
  for (let left = count; left > 0; left--) {
    await page.getByRole('button', { name: 'Try again' }).first().click()
    await expect(failed).toHaveCount(left - 1)
  }
  for (const list of ['uploadContents', 'failedUploads']) await expect.poll(() => app.stored(list)).toBe('[]')
  const arrived = service.world.photos.filter(({ message }) => message === 'Cut off')
  expect(new Set(arrived.map(({ campaignId }) => campaignId)).size).toBe(count)
  expect(arrived).toHaveLength(count)
  connection.close()
})

test('a failed upload covers no button of the screens that prepare the next entry, and comes back after them', async ({
  app,
  page,
  service,
}) => {
  const failed = page.getByText('Upload error, please try again later')
  await openWithFailedUpload(app, page, service)
  await expect(failed).toBeVisible()
  const cropper = { campaign: aCampaign(), uri: '/icon.svg', photoWidth: 100, photoHeight: 100 }
  await app.openScene('cropper', cropper)
  await press(page.getByText('Confirm'))
  await expect(page.getByPlaceholder('Insert a caption')).toBeVisible()
  await expect(failed).toBeHidden()
  await press(page.getByRole('button', { name: 'Back' }))
  await press(page.getByRole('button', { name: 'Close' }))
  await expect(failed).toBeVisible()
})

test('a failed upload is hidden while a screen needs the button at its top, and comes back after it', async ({
  app,
  page,
  service,
}) => {
  await openWithFailedUpload(app, page, service)
  const failed = page.getByText('Upload error, please try again later')
  const scenes: [key: string, params: object, button: string][] = [
    ['campaignRules', { campaign: service.world.campaign(101) }, 'Participate'],
    ['editProfile', {}, 'Save'],
    ['campaignCreationEditor', {}, 'Preview'],
    ['postCreation', { id: 101, isAppModerator: false }, 'Publish'],
  ]
  for (const [key, params, button] of scenes) {
    await app.openScene('campaignsList')
    await expect(failed).toBeVisible()
    await app.openScene(key, params)
    await expect(page.getByText(button, { exact: true })).toBeVisible()
    await expect(failed).toBeHidden()
  }
})
