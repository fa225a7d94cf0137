import { File, Paths, UploadTask, UploadType } from 'expo-file-system'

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
  /** Reports how much of 10 bytes is sent. */
  progress(loaded: number): void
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

  abort() {}

  send(body: unknown) {
    const [path = '', query = ''] = this.address.replace(/^https?:\/\/[^/]+\//, '').split('?')
    const { method, headers, timeout } = this
    const pairs = query
      ? query.split('&').map((pair) => pair.split('=').map(decodeURIComponent) as [string, string])
      : []
    network.sent.push({
      method,
      path,
      query: pairs,
      headers,
      body,
      timeout,
      answer: this.answer,
      progress: this.progress,
    })
    const answer = answers[path] ?? { body: { data: {} } }
    if (answer !== 'hold') Promise.resolve(answer).then(this.answer)
  }

  private progress = (loaded: number) => this.upload.onprogress?.({ loaded, total: 10 })

  private answer = (answer: Answer) => {
    if (answer === 'timeout') return this.ontimeout?.()
    if (answer === 'offline') return this.onerror?.()
    this.status = answer.status ?? 200
    this.responseText = typeof answer.body === 'string' ? answer.body : JSON.stringify(answer.body ?? '')
    this.progress(10)
    this.onload?.()
  }
}

Object.assign(globalThis, { XMLHttpRequest: FakeRequest })

interface UploadOptions extends Record<'httpMethod' | 'fieldName' | 'mimeType', string> {
  uploadType: UploadType
  headers: Record<string, string>
}
type NativeUpload = { emit(event: 'progress', progress: object): void; cancel(): void }

/** Expo's upload of a file. It names the file by its address, and can't be given a time-out. */
function startUpload(
  this: NativeUpload,
  address: string,
  file: { uri: string; exists: boolean },
  given: UploadOptions,
) {
  return new Promise((resolve, reject) => {
    const fail = (reason: string) => reject(new Error(`Unable to upload a file: ${reason}`))
    if (!file.exists) return fail('File does not exist')
    this.cancel = () => reject(new Error('Upload was cancelled'))
    const request = new FakeRequest()
    request.open(given.httpMethod, address)
    for (const [name, value] of Object.entries(given.headers)) request.setRequestHeader(name, value)
    request.timeout = 60_000
    request.upload.onprogress = ({ loaded, total }) => this.emit('progress', { bytesSent: loaded, totalBytes: total })
    request.onload = () => resolve({ status: request.status, body: request.responseText, headers: {} })
    request.onerror = () => fail('The network connection was lost.')
    request.ontimeout = () => fail('The request timed out.')
    const form = new FormData()
    const part = { uri: file.uri, name: file.uri.split('/').at(-1), type: given.mimeType }
    form.append(given.fieldName, part as unknown as Blob)
    request.send(given.uploadType === UploadType.MULTIPART ? form : file)
  })
}

const anUpload = Reflect.get(new UploadTask(new File(Paths.cache, 'any'), ''), '_nativeTask')
Object.assign(Object.getPrototypeOf(anUpload), { start: startUpload })

beforeEach(network.reset)
