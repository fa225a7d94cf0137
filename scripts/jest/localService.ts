import { request } from 'node:http'
import { startService } from '@service/server'

let url = ''
let unanswered = 0

class ForwardedRequest {
  status = 0
  responseText = ''
  upload = {}
  onload?: () => void
  private method = ''
  private address = ''
  private headers: Record<string, string> = {}

  open(method: string, address: string) {
    this.method = method
    this.address = address.replace(/^https?:\/\/[^/]+\//, url)
  }

  setRequestHeader(name: string, value: string) {
    this.headers[name] = value
  }

  send(body: unknown) {
    unanswered++
    const { method, headers } = this
    const sent = request(this.address, { method, headers }, (response) => {
      this.status = response.statusCode ?? 0
      response.setEncoding('utf8')
      response.on('data', (text) => {
        this.responseText += text
      })
      response.on('end', () => {
        unanswered--
        this.onload?.()
      })
    })
    sent.end(typeof body === 'string' ? body : undefined)
  }
}

/** Starts the local service, which from now on answers all requests of the app, except for files. */
export async function connectService() {
  const service = await startService({ log() {} })
  url = service.url
  Object.assign(globalThis, { XMLHttpRequest: ForwardedRequest })
  return service
}

export const isAnswerMissing = () => unanswered > 0

export async function untilAnswered() {
  do await new Promise(setImmediate)
  while (isAnswerMissing())
}
