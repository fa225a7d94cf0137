import { get } from 'node:http'
import { type RunningService, startService } from './server.ts'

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
