import type { Account } from './world/accounts.ts'
import type { Language } from './world/texts.ts'
import type { World } from './world/world.ts'

export type Method = 'GET' | 'POST' | 'DELETE'

export interface UploadedFile {
  field: string
  name: string
  type: string
  content: Buffer
}

export interface ServiceRequest {
  method: Method
  path: string
  /** The path's own parameters, decoded: `:id` of the route is `params.id`. */
  params: Record<string, string>
  /** Flat, as sent; see `nested` for keys like `interests[0][value]`. */
  query: Record<string, string>
  headers: Record<string, string>
  /** A JSON body, or the text fields of a multipart form. */
  body: Record<string, unknown>
  files: UploadedFile[]
  /** The signed-in user; null for a guest. */
  account: Account | null
  token: string | null
  /** The language of the answer, see `localized`. */
  language: Language
  world: World
  /** The address at which the app has reached this service, without a slash at its end. */
  origin: string
  /** Writes a line to the service's log, such as the text of a mail or an SMS. */
  log: (line: string) => void
}

/** Returns the reply's `data`, or a `reply(…)` where the envelope differs. */
type Handler<Data> = (request: ServiceRequest) => Data | Reply

/** The empty `data` of calls that only report success. */
export type Done = Record<string, never>

export class Reply {
  status: number
  body: unknown
  headers: Record<string, string>

  constructor(status: number, body: unknown, headers: Record<string, string> = {}) {
    this.status = status
    this.body = body
    this.headers = headers
  }
}

/** A reply with its own status and body, without the usual `{ success, data }` around it. */
export const reply = (status: number, body: unknown, headers?: Record<string, string>) =>
  new Reply(status, body, headers)

/** Can be thrown anywhere in a handler: `throw refuse(400, { message: 'wrong password' })`. */
export const refuse = (status: number, body: Record<string, unknown> = {}) =>
  new Reply(status, { success: false, ...body })

/** Answers with 404 if there is no such thing: `requireFound(world.campaign(params.id), 'campaign')`. */
export function requireFound<Thing>(thing: Thing | null | undefined, name: string): Thing {
  if (!thing) throw refuse(404, { message: `${name} not found` })
  return thing
}

interface Route {
  method: Method
  pieces: string[]
  handler: Handler<unknown>
}

const routes: Route[] = []

const piecesOf = (path: string) => path.split('/').filter(Boolean)

/** `route<TagInfo>('GET', '/api/tags/:label', ({ params, account, world }) => …)`, typed by what the app reads of it. */
export function route<Data = never>(method: Method, path: string, handler: Handler<NoInfer<Data>>) {
  routes.push({ method, pieces: piecesOf(path), handler })
}

function match(pattern: string[], pieces: string[]): Record<string, string> | null {
  if (pattern.length !== pieces.length) return null
  const params: Record<string, string> = {}
  for (const [index, piece] of pattern.entries()) {
    const actual = pieces[index] ?? ''
    if (piece.startsWith(':')) params[piece.slice(1)] = decodeURIComponent(actual)
    else if (piece !== actual) return null
  }
  return params
}

/** Returns whether a request's path matches a pattern, with or without `:id` pieces. */
export const pathMatches = (pattern: string, path: string) => match(piecesOf(pattern), piecesOf(path)) !== null

export function findRoute(method: string, path: string) {
  const pieces = piecesOf(path)
  const parametersOf = (route: Route) => route.pieces.filter((piece) => piece.startsWith(':')).length
  // The route with fewer parameters wins, whatever the order: '/tags/popular' before '/tags/:id'.
  return routes
    .filter((route) => route.method === method)
    .sort((a, b) => parametersOf(a) - parametersOf(b))
    .map((route) => ({ handler: route.handler, params: match(route.pieces, pieces) }))
    .find((found): found is { handler: Handler<unknown>; params: Record<string, string> } => found.params !== null)
}

/** Reads `name[0][value]=a&name[1][value]=b` into a list or record; undefined if nothing with this name was sent. */
export function nested(query: Record<string, string>, name: string): unknown {
  const read = (prefix: string): unknown => {
    if (prefix in query) return query[prefix]
    const keys = new Set(
      Object.keys(query)
        .filter((key) => key.startsWith(`${prefix}[`))
        .map((key) => key.slice(prefix.length + 1, key.indexOf(']', prefix.length))),
    )
    if (keys.size === 0) return undefined
    const entries = [...keys].map((key) => [key, read(`${prefix}[${key}]`)] as const)
    return entries.every(([key]) => /^\d+$/.test(key)) ? entries.map(([, value]) => value) : Object.fromEntries(entries)
  }
  return read(name)
}

/** The app sends true in several forms. */
export const isTrue = (value: unknown) => value === true || value === 'true' || value === '1' || value === 1
