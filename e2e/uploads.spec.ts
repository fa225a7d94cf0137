import { expect, test } from './fixtures.ts'

const POST_PHOTO = '/api/v5/postPhoto'

test('an upload that a reload cuts off is sent again, and arrives once', async ({ app, page, service }) => {
  const credentials = new URLSearchParams({ email: 'demo@example.com', password: 'Demo123!', method: 'email' })
  const signIn = await fetch(`${service.url}api/v5/authenticationV2?${credentials}`, { method: 'POST' })
  const { data: session } = await signIn.json()
  await app.store('userData', JSON.stringify({ ...session, onBoardingVersion: 0 }))
  await app.open()

  const campaign = service.world.campaigns.find(
    ({ status, isInstagram, isFacebook, participationEndAt }) =>
      status === 'active' && !isInstagram && !isFacebook && (participationEndAt ?? '9') > '2040',
  )
  // What an upload leaves behind when its page ends.
  await page.evaluate(async (campaign_id) => {
    const photo = '/kept-uploads/photo.jpeg'
    await (await caches.open('uploadFiles')).put(photo, new Response(new Blob(['picture'], { type: 'image/jpeg' })))
    const entry = { photo, campaign_id, message: 'Cut off', title: '', campaign_picture: '', salable: 0, origin: 'ios' }
    localStorage.setItem('uploadContents', JSON.stringify([{ ...entry, isVideo: false }]))
  }, campaign?.id)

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
