import { createServer, type IncomingMessage, type ServerResponse } from 'node:http'
import type { AddressInfo } from 'node:net'
import { type Answer, Answers } from './answers.ts'
import { control } from './control.ts'
import './endpoints/index.ts'
import { readBody } from './bodies.ts'
import { isProgram } from './folder.ts'
import { sendPicture } from './pictures.ts'
import { Pushes } from './pushes.ts'
import { findRoute, type Method, Reply, refuse, reply, type ServiceRequest } from './routes.ts'
import { SessionFile } from './sessionFile.ts'
import { SERVICE } from './world/pictures.ts'
import { admit } from './world/sessions.ts'
import { inLanguage, type Language, languageOf } from './world/texts.ts'
import { World } from './world/world.ts'

export interface ReceivedRequest {
  method: string
  /** Without the query. */
  path: string
  query: Record<string, string>
  headers: Record<string, string>
  body: Record<string, unknown>
  files: { field: string; name: string; type: string; size: number }[]
  /** The account's id; null for a guest. */
  account: number | null
  /** Milliseconds since 1970. */
  at: number
  /** Null until the request is answered. It stays null if the connection was closed before. */
  status: number | null
}

export interface RunningService {
  /** "http://127.0.0.1:8787/" */
  url: string
  port: number
  /** All calls of endpoints so far, oldest first; pictures and preflights aren't listed. */
  requests: ReceivedRequest[]
  world: World
  pushes: Pushes
  /** Replaces the answer to the next such request, or to the next `times` requests. */
  replaceNext(method: Method, path: string, answer: Answer, times?: number): void
  /** Requests to the path are processed, but answered only after the returned function has been called. */
  hold(path: string): () => void
  /** Starts again with a new demo world, an empty request list, and no replaced or held answers. */
  reset(): void
  close(): Promise<void>
}

export interface ServiceOptions {
  /** 0, the default, takes any free port. */
  port?: number
  /** Gets a line per call. By default only calls without an endpoint are logged, to stderr. */
  log?: (line: string) => void
  /** The file that keeps users signed in after a restart. */
  sessionFile?: string
}

const MAX_REQUESTS = 5000

const corsHeaders = {
  'Access-Control-Allow-Origin': '*',
  'Access-Control-Allow-Methods': 'GET, POST, DELETE',
  'Access-Control-Allow-Headers': 'QVT-Version-App, Authorization, Content-Type',
  'Access-Control-Max-Age': '7200',
}

function send(response: ServerResponse, { status, body, headers }: Reply, origin = '', language: Language = 'en') {
  if (response.destroyed) return
  const isPage = typeof body === 'string'
  response.writeHead(status, {
    ...corsHeaders,
    'Cache-Control': 'no-store',
    'Content-Type': isPage ? 'text/html; charset=utf-8' : 'application/json; charset=utf-8',
    ...headers,
  })
  const text = isPage ? body : JSON.stringify(body ?? {})
  response.end(inLanguage(text, language).replaceAll(SERVICE, origin))
}

/**
 * Numbers the elements of a list, since a record would keep only the last one: `ids[]=7&ids[]=8` becomes
 * `ids[0]=7&ids[1]=8`, see `nested`.
 */
function queryOf(params: URLSearchParams) {
  const counts: Record<string, number> = {}
  const numbered = [...params].map(([name, value]) => {
    if (!name.endsWith('[]')) return [name, value]
    const index = counts[name] ?? 0
    counts[name] = index + 1
    return [`${name.slice(0, -1)}${index}]`, value]
  })
  return Object.fromEntries(numbered) as Record<string, string>
}

/** Many calls contain the phone's locale, each in one of these fields. */
const localeIn = (sent: Record<string, unknown>) =>
  ['requestLocale', 'deviceLocale', 'device_locale', 'accept-language']
    .map((name) => String(sent[name] ?? ''))
    .find((locale) => /^[a-z]{2}/i.test(locale))

const pause = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds))

export async function startService({ port = 0, log, sessionFile }: ServiceOptions = {}): Promise<RunningService> {
  const answers = new Answers()
  const pushes = new Pushes()
  const requests: ReceivedRequest[] = []
  const kept = sessionFile ? new SessionFile(sessionFile) : null

  async function answer(received: ServiceRequest): Promise<Reply | Answer> {
    const planned = answers.take(received.method, received.path)
    if (planned?.delay) await pause(planned.delay)
    if (planned && (planned.disconnect || planned.status !== undefined || planned.body !== undefined)) return planned
    const found = findRoute(received.method, received.path)
    if (!found) {
      const { method, path } = received
      const line = `No endpoint answers: add route('${method}', '${path}', …) to a file in service/endpoints`
      log ? log(line) : process.stderr.write(`${line}\n`)
      return reply(404, { success: false, message: 'no such endpoint' })
    }
    try {
      admit(received)
      received.world.updatePhases()
      const result = await found.handler({ ...received, params: found.params })
      return result instanceof Reply ? result : reply(200, { success: true, data: result ?? null })
    } catch (thrown) {
      if (thrown instanceof Reply) return thrown
      process.stderr.write(
        `${received.method} ${received.path} broke: ${thrown instanceof Error ? thrown.stack : ''}\n`,
      )
      return reply(500, { success: false, message: 'the local service broke, see its log' })
    }
  }

  async function handle(incoming: IncomingMessage, response: ServerResponse) {
    const address = new URL(incoming.url ?? '/', `http://${incoming.headers.host ?? '127.0.0.1'}`)
    // Beta accounts may switch to the environment `/beta/`, which is this same service.
    const path = address.pathname.replace(/\/{2,}/g, '/').replace(/^\/beta\//, '/')
    const method = incoming.method as Method
    if (incoming.method === 'OPTIONS') return void response.writeHead(204, corsHeaders).end()
    if (path === '/__push') return pushes.connect(address.searchParams.get('token') ?? '', response)
    if (method === 'GET' && (await sendPicture(path, incoming, response, service.world))) return

    const query = queryOf(address.searchParams)
    if (path.startsWith('/__control/')) {
      const { body } = await readBody(incoming)
      return send(response, control(service, method, path, { ...query, ...body }))
    }

    const headers = Object.fromEntries(Object.entries(incoming.headers).map(([name, value]) => [name, String(value)]))
    const token = /^Bearer (.+)$/.exec(headers.authorization ?? '')?.[1] ?? null
    const account = service.world.accountOfToken(token)
    const entry: ReceivedRequest = {
      method,
      path,
      query,
      headers,
      body: {},
      files: [],
      account: account?.id ?? null,
      at: Date.now(),
      status: null,
    }
    // Added before the body has arrived: an interrupted upload stays in the list, without a status.
    requests.push(entry)
    if (requests.length > MAX_REQUESTS) requests.shift()
    const { body, files } = await readBody(incoming)
    entry.body = body
    entry.files = files.map(({ content, ...file }) => ({ ...file, size: content.length }))

    const { world } = service
    const locale = localeIn({ ...query, ...body, 'accept-language': headers['accept-language'] })
    const language = locale ? languageOf(locale) : (account?.language ?? 'en')
    if (account) account.language = language
    const request = {
      method,
      path,
      params: {},
      query,
      headers,
      body,
      files,
      account,
      token,
      language,
      world,
      origin: address.origin,
      log: (line: string) => log?.(line),
    }
    const result = await answer(request)
    kept?.write(service.world)
    await answers.untilReleased(path)
    if (!(result instanceof Reply) && result.disconnect) return void incoming.socket.destroy()
    const outgoing = result instanceof Reply ? result : reply(result.status ?? 200, result.body)
    entry.status = outgoing.status
    // Queries contain passwords and tokens: log only the path.
    log?.(`${method} ${path} ${outgoing.status} (${Date.now() - entry.at} ms)`)
    send(response, outgoing, address.origin, language)
  }

  // The app sends texts in the address, so the request line may be long.
  const server = createServer({ maxHeaderSize: 1024 * 1024, keepAliveTimeout: 60_000 }, (incoming, response) => {
    handle(incoming, response).catch((error) => {
      if (error instanceof URIError && !response.headersSent) send(response, refuse(400, { message: 'bad address' }))
      else response.destroy()
    })
  })
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject)
    server.listen(port, '127.0.0.1', resolve)
  })
  const actualPort = (server.address() as AddressInfo).port
  const url = `http://127.0.0.1:${actualPort}/`
  pushes.origin = url.slice(0, -1)

  const service: RunningService = {
    url,
    port: actualPort,
    requests,
    world: new World(pushes),
    pushes,
    replaceNext: (method, path, answer, times = 1) => answers.replace(method, path, answer, times),
    hold: (path) => answers.hold(path),
    reset() {
      service.world.close()
      service.world = new World(pushes)
      requests.length = 0
      pushes.forget()
      answers.clear()
    },
    close() {
      service.world.close()
      pushes.close()
      server.closeAllConnections()
      return new Promise((resolve) => server.close(() => resolve()))
    },
  }
  kept?.readInto(service.world)
  return service
}

if (isProgram) {
  const port = Number(process.env.PORT ?? 8787)
  startService({ port, log: (line) => console.log(line), sessionFile: process.env.SESSION_FILE }).then(
    ({ url }) => console.log(`Local service: ${url}\nDemo account:  demo@example.com, password Demo123!`),
    (error: NodeJS.ErrnoException) => {
      console.error(error.code === 'EADDRINUSE' ? `Port ${port} is taken; set PORT to another one.` : error)
      process.exit(1)
    },
  )
}
