import { readFileSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { startService } from './server.ts'

test('a new user is still signed in after a restart, and the password isn’t stored', async () => {
  const sessionFile = join(tmpdir(), `sessions-${process.pid}.json`)
  const whileRunning = async <Data>(work: (url: string) => Promise<Data>) => {
    const { url, close } = await startService({ sessionFile })
    return work(url).finally(close)
  }
  const call = async (url: string, method: string, headers = {}, body?: string) => {
    const reply = await fetch(url, { method, headers: { 'Content-Type': 'application/json', ...headers }, body })
    return { status: reply.status, ...(await reply.json()).data }
  }
  const newcomer = { method: 'email', username: 'nora', email: 'nora@example.com', password: 'Capital1!' }
  const register = (url: string) => call(`${url}api/v5/register`, 'POST', {}, JSON.stringify(newcomer))
  const { internal_token } = await whileRunning(register)
  expect(readFileSync(sessionFile, 'utf8')).not.toContain(newcomer.password)

  const headers = { Authorization: `Bearer ${internal_token}` }
  const leave = async (url: string) => {
    expect(await call(`${url}api/v5/checkApplicationStatus`, 'GET', headers)).toMatchObject({ user_name: 'nora' })
    await call(`${url}api/v5/removeAssociatedUserDevice`, 'GET', headers)
    const signIn = (password: string) =>
      call(`${url}api/v5/authenticationV2?method=email&email=${newcomer.email}&password=${password}`, 'POST')
    expect((await signIn(encodeURIComponent(newcomer.password))).status).toBe(200)
    expect((await signIn('another')).status).toBe(400)
  }
  await whileRunning(leave)
  expect(await whileRunning((url) => call(`${url}api/v5/getUserCredits`, 'GET', headers))).toMatchObject({
    status: 401,
  })
  rmSync(sessionFile)
})
