/** The service's answer, or how the request fails. */
export type Answer = { status?: number; body?: unknown } | 'timeout' | 'offline'

export interface SentRequest {
  method: string
  /** Without the service's address. */
  path: string
  /** Decoded, in the order sent. */
  query: [string, string][]
  headers: Record<string, string>
  body: unknown
  timeout: number
  /** Answers a request that was planned with "hold". */
  answer(answer: Answer): void
}

let answers: Record<string, Answer | 'hold'> = {}

/** Replaces the network in unit tests. Requests without a planned answer succeed with empty data. */
export const network = {
  sent: [] as SentRequest[],
  /** Sets answers by path. With "hold" the test answers later, by the request's own `answer`. */
  plan(next: Record<string, Answer | 'hold'>) {
    answers = { ...answers, ...next }
  },
  reset() {
    answers = {}
    network.sent = []
  },
}

class FakeRequest {
  status = 0
  responseText = ''
  timeout = 0
  upload: { onprogress?: (progress: { loaded: number; total: number }) => void } = {}
  onload?: () => void
  onerror?: () => void
  ontimeout?: () => void
  private method = ''
  private address = ''
  private headers: Record<string, string> = {}

  open(method: string, address: string) {
    this.method = method
    this.address = address
  }

  setRequestHeader(name: string, value: string) {
    this.headers[name] = value
  }

  send(body: unknown) {
    const [path = '', query = ''] = this.address.replace(/^https?:\/\/[^/]+\//, '').split('?')
    const { method, headers, timeout } = this
    const pairs = query
      ? query.split('&').map((pair) => pair.split('=').map(decodeURIComponent) as [string, string])
      : []
    network.sent.push({ method, path, query: pairs, headers, body, timeout, answer: this.answer })
    const answer = answers[path] ?? { body: { data: {} } }
    if (answer !== 'hold') Promise.resolve(answer).then(this.answer)
  }

  private answer = (answer: Answer) => {
    if (answer === 'timeout') return this.ontimeout?.()
    if (answer === 'offline') return this.onerror?.()
    this.status = answer.status ?? 200
    this.responseText = typeof answer.body === 'string' ? answer.body : JSON.stringify(answer.body ?? '')
    this.upload.onprogress?.({ loaded: 10, total: 10 })
    this.onload?.()
  }
}

Object.assign(globalThis, { XMLHttpRequest: FakeRequest })
beforeEach(network.reset)
