import { readFileSync } from 'node:fs'
import { get } from 'node:http'
import type { CampaignPhotosPage } from '../src/campaign-detail/records.ts'
import type { FeedPage } from '../src/photos/FeedService.ts'
import { aCampaign, aPhoto } from './builders.ts'
import { type RunningService, startService } from './server.ts'
import { anAccount } from './world/accounts.ts'
import { inHours } from './world/times.ts'

let service: RunningService
beforeAll(async () => {
  service = await startService()
})
afterAll(() => service.close())

const ask = (path: string) =>
  new Promise<number | undefined>((resolve, reject) => {
    get(`${service.url}${path}`, (reply) => resolve(reply.resume().statusCode)).on('error', reject)
  })

test('a replaced answer is sent once, and a held one only after its release', async () => {
  const path = 'api/v5/checkApplicationStatus'
  service.replaceNext('GET', path, { status: 500 })
  expect([await ask(path), await ask(path)]).toEqual([500, 200])

  const release = service.hold(path)
  const held = ask(path)
  while (service.requests.length < 3) await new Promise(setImmediate)
  expect(service.requests[2]?.status).toBeNull()
  release()
  expect(await held).toBe(200)
})

test('a connection can be cut instead of answered', async () => {
  service.replaceNext('GET', '/api/campaigns/:id', { disconnect: true })
  await expect(ask('api/campaigns/7')).rejects.toThrow('hang up')
})

test('a ranking is anonymous during the vote, and official once its time has come', async () => {
  const { world } = service
  const campaign = aCampaign({ isChallenge: true, hasStartedRandomRanking: true, enableRankingAt: inHours(1) })
  const photos = Array.from({ length: 30 }, (_, index) => aPhoto({ campaignId: campaign.id, votesCount: index * 7 }))
  world.campaigns.push(campaign)
  world.photos.push(...photos)
  const read = async (path: string) =>
    (await (await fetch(`${service.url}api/campaigns/${campaign.id}${path}`)).json()).data
  const pageAt = (page: number): Promise<CampaignPhotosPage> => read(`/photos?page=${page}`)

  const voted = (await Promise.all([1, 2, 3].map(pageAt))).flatMap(({ list }) => list.data)
  expect(new Set(voted.map(({ photo }) => photo.id)).size).toBe(30)
  expect(voted.some(({ user }) => user)).toBe(false)

  campaign.enableRankingAt = inHours(-1)
  const { top = [], list } = await pageAt(1)
  expect([...top, ...list.data].map(({ photo }) => photo.challengeRanking)).toEqual(
    Array.from({ length: 22 }, (_, index) => index + 1),
  )
  expect(top[0]).toMatchObject({ photo: { votesCount: 29 * 7 }, user: { id: 11 } })
  expect((await read('')).campaign).toMatchObject({ hasStartedRanking: true, hasStartedRandomRanking: false })
})

test('the first photo of a newcomer, who follows nobody yet, is on their wall', async () => {
  const { world } = service
  const account = anAccount()
  const photo = aPhoto({ userId: account.id, campaignId: 103 })
  world.accounts.push(account)
  world.photos.push(photo)
  const headers = { Authorization: `Bearer ${world.openSession(account)}` }
  const { data }: { data: FeedPage } = await (await fetch(`${service.url}api/feed/followers`, { headers })).json()
  expect(data.list.data.map(({ photo: { id } }) => id)).toEqual([photo.id])
})

test('all pages of one visit come from the same list, and the next visit starts with unseen photos', async () => {
  const { world } = service
  const campaign = aCampaign({ isChallengeVersion2: true, hasStartedRandomRanking: true })
  world.campaigns.push(campaign)
  world.photos.push(...Array.from({ length: 15 }, () => aPhoto({ campaignId: campaign.id })))
  const headers = { Authorization: `Bearer ${world.openSession(anAccount({ id: 1 }))}` }
  const call = async (path: string, method = 'GET') =>
    (await (await fetch(`${service.url}api/${path}`, { method, headers })).json()).data
  const read = async (date: string, page: number) => {
    const { list }: CampaignPhotosPage = await call(`campaigns/${campaign.id}/photos?requestDate=${date}&page=${page}`)
    return list.data.map(({ photo }) => photo.id)
  }

  const first = await read('09:00', 1)
  for (const id of first) await call(`photos/userPhotoView/${campaign.id}/${id}`, 'POST')
  const rest = await read('09:00', 2)
  expect([first.length, rest.length]).toEqual([12, 3])
  expect(await read('09:01', 1)).toEqual(rest)
  await call(`photos/userPhotoView/${campaign.id}/`, 'DELETE')
  expect(await read('09:02', 1)).toEqual(first)
})

async function upload(file: BlobPart, query: string): Promise<{ result: number; photo_id: number }> {
  const token = service.world.openSession(anAccount({ id: 1 }))
  const body = new FormData()
  body.append('photo', new Blob([file]), 'photo.jpg')
  const reply = await fetch(`${service.url}api/v5/postPhoto?${query}`, {
    method: 'POST',
    headers: { Authorization: `Bearer ${token}` },
    body,
  })
  return (await reply.json()).data
}

test('an upload that is sent again after its answer was lost is two requests, but one photo', async () => {
  const first = await upload('picture', 'campaign_id=106&message=Woof')
  expect(first.result).toBe(2)
  expect((await upload('picture', 'campaign_id=106&message=Woof')).photo_id).toBe(first.photo_id)
  const listed = service.requests.filter(({ path }) => path === '/api/v5/postPhoto')
  expect(listed.map(({ files }) => files[0]?.size)).toEqual([7, 7])
})

test.each([
  ['photo', 'src/assets/placeholder.jpg', { width: 360, height: 360, videoUrl: '' }],
  ['video', 'service/photos/clips/drum_w600_h600_.mp4', { width: 1080, height: 810, videoUrl: expect.any(String) }],
])('an uploaded %s has a picture whose size is known', async (mediaType, file, fields) => {
  const campaign = aCampaign({ detailPicture: 'cover_w1080_h810_.jpg' })
  service.world.campaigns.push(campaign)
  const { photo_id } = await upload(readFileSync(file), `campaign_id=${campaign.id}&isVideo=${mediaType === 'video'}`)
  expect(service.world.photo(photo_id)).toMatchObject(fields)
})
