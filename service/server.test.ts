import { get } from 'node:http'
import { type RunningService, startService } from './server.ts'
import { anAccount } from './world/accounts.ts'

let service: RunningService
beforeAll(async () => {
  service = await startService()
})
afterAll(() => service.close())

const ask = (path: string) =>
  new Promise<number | undefined>((resolve, reject) => {
    get(`${service.url}${path}`, (reply) => resolve(reply.resume().statusCode)).on('error', reject)
  })

test('a replaced answer is given once, and a held one only after its release', async () => {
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

test('an upload that is sent again after its answer was lost is listed twice, and is one photo', async () => {
  const token = service.world.openSession(anAccount({ id: 1 }))
  const upload = async () => {
    const body = new FormData()
    body.append('photo', new Blob(['picture'], { type: 'image/jpg' }), 'photo.jpg')
    const reply = await fetch(`${service.url}api/v5/postPhoto?campaign_id=106&message=Woof`, {
      method: 'POST',
      headers: { Authorization: `Bearer ${token}` },
      body,
    })
    return (await reply.json()) as { data: { result: number; photo_id: number } }
  }
  const first = await upload()
  expect(first.data.result).toBe(2)
  expect((await upload()).data.photo_id).toBe(first.data.photo_id)
  const listed = service.requests.filter(({ path }) => path === '/api/v5/postPhoto')
  expect(listed.map(({ files }) => files[0]?.size)).toEqual([7, 7])
})
