export type Progress = { loaded: number; total: number }

export type Transfer = {
  method: 'GET' | 'POST' | 'DELETE'
  address: string
  headers: Record<string, string>
  body?: string | FormData
  /** Milliseconds; 0 means no limit. */
  timeout: number
  onUploadProgress?: (progress: Progress) => void
}

export type Reply = { status: number; text: string }

/** No reply came. Contains nothing of the request, whose address may contain a password. */
export class TransferFailure {
  constructor(readonly timedOut: boolean) {}
}

/** Sends one request; every HTTP status counts as a reply. */
export const transfer = ({ method, address, headers, body, timeout, onUploadProgress }: Transfer) =>
  new Promise<Reply>((resolve, reject) => {
    const request = new XMLHttpRequest()
    request.open(method, address)
    for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value)
    request.timeout = timeout
    request.onload = () => resolve({ status: request.status, text: request.responseText })
    request.onerror = () => reject(new TransferFailure(false))
    request.onabort = () => reject(new TransferFailure(false))
    request.ontimeout = () => reject(new TransferFailure(true))
    if (onUploadProgress) request.upload.onprogress = ({ loaded, total }) => onUploadProgress({ loaded, total })
    request.send(body ?? null)
  })
