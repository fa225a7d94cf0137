export type Progress = { loaded: number; total: number }

export type Transfer = {
  method: 'GET' | 'POST' | 'DELETE'
  address: string
  headers: Record<string, string>
  body?: string | FormData
  /** Milliseconds; 0 means no limit. With `onUploadProgress` it counts from the last progress. */
  timeout: number
  onUploadProgress?: (progress: Progress) => void
}

export type Reply = { status: number; text: string }

/** No reply came. Contains nothing of the request, whose address may contain a password. */
export class TransferFailure {
  constructor(readonly timedOut: boolean) {}
}

const DAY = 24 * 60 * 60 * 1000

/** Sends one request; every HTTP status counts as a reply. */
export function transfer({ method, address, headers, body, timeout, onUploadProgress }: Transfer) {
  let silence: ReturnType<typeof setTimeout> | undefined
  return new Promise<Reply>((resolve, reject) => {
    const request = new XMLHttpRequest()
    request.open(method, address)
    for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value)
    request.timeout = timeout
    request.onload = () => resolve({ status: request.status, text: request.responseText })
    request.onerror = () => reject(new TransferFailure(false))
    request.onabort = () => reject(new TransferFailure(false))
    request.ontimeout = () => reject(new TransferFailure(true))
    if (onUploadProgress) {
      // Android and browsers would limit the whole call, however well a long video gets on.
      request.timeout = DAY // for iOS, 0 is a minute
      const listen = () => {
        clearTimeout(silence)
        if (timeout) silence = setTimeout(giveUp, timeout)
      }
      const giveUp = () => {
        reject(new TransferFailure(true))
        request.abort()
      }
      request.upload.onprogress = ({ loaded, total }) => {
        listen()
        onUploadProgress({ loaded, total })
      }
      listen()
    }
    request.send(body ?? null)
  }).finally(() => clearTimeout(silence))
}
