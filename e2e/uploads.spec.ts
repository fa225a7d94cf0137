import type { Page } from '@playwright/test'
import type { RunningService } from '../service/server.ts'
import { expect, test } from './fixtures.ts'

const POST_PHOTO = '/api/v5/postPhoto'

/** Leaves behind what an upload does when its page ends: the next start sends it. */
async function cutOffUpload(page: Page, service: RunningService) {
  const campaign = service.world.campaigns.find(
    ({ status, isInstagram, isFacebook, participationEndAt }) =>
      status === 'active' && !isInstagram && !isFacebook && (participationEndAt ?? '9') > '2040',
  )
  await page.evaluate(async (campaign_id) => {
    const photo = '/kept-uploads/photo.jpeg'
    await (await caches.open('uploadFiles')).put(photo, new Response(new Blob(['picture'], { type: 'image/jpeg' })))
    const entry = { photo, campaign_id, message: 'Cut off', title: '', campaign_picture: '', salable: 0, origin: 'ios' }
    localStorage.setItem('uploadContents', JSON.stringify([{ ...entry, isVideo: false }]))
  }, campaign?.id)
}

test('an upload that a reload cuts off is sent again, and arrives once', async ({ app, page, service }) => {
  await app.open({ user: 'demo@example.com' })
  await cutOffUpload(page, service)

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

test('an upload that fails comes back into view, and waits there for a connection', async ({ app, page, service }) => {
  const uploading = page.getByText('Uploading…')
  const failed = page.getByText('Upload error, please try again later')
  const retry = page.getByRole('button', { name: 'Try again' })

  await app.open({ user: 'demo@example.com' })
  await cutOffUpload(page, service)
  service.replaceNext('POST', POST_PHOTO, { status: 500 })
  const release = service.hold(POST_PHOTO)
  await page.reload()
  await expect(uploading).toBeVisible()
  await page.getByRole('button', { name: 'Close' }).click()
  await expect(uploading).toBeHidden()
  release()
  await expect(failed).toBeVisible()

  await page.context().setOffline(true)
  await Promise.all([page.waitForEvent('requestfailed'), retry.click()])
  await page.clock.runFor(1000)
  await page.context().setOffline(false)
  await expect(failed).toBeVisible()
  await retry.click()
  await expect(failed).toBeHidden()
  await expect.poll(() => service.world.photos.filter(({ message }) => message === 'Cut off').length).toBe(1)
})
