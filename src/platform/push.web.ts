import type { Push, PushMessage } from './push.types'
import { simulator } from './simulator/simulator'
import { DEVICE_PREFIX } from './storage.web'

const TOKEN_KEY = `${DEVICE_PREFIX}pushToken`

let token: string | null = null

/** No push service uses this token, but the app's own service requires one for every sign-in. */
function deviceToken() {
  token ??= localStorage.getItem(TOKEN_KEY)
  if (token) return token
  // `randomUUID` is missing on http pages from another machine.
  const bytes = [...crypto.getRandomValues(new Uint8Array(16))]
  token = `browser-${bytes.map((byte) => byte.toString(16).padStart(2, '0')).join('')}`
  try {
    localStorage.setItem(TOKEN_KEY, token)
  } catch {} // the storage is full: keep the token only while the page is open
  return token
}

let stream: EventSource | null = null

export const push: Push = {
  requestPermission: async () => simulator && (await simulator.ask('push.requestPermission')) !== false,
  getToken: async () => deviceToken(),
  onTokenRefresh: () => () => {},
  onMessage: (listener) => simulator?.messages.subscribe(listener) ?? (() => {}),
  setBackgroundHandler(handler) {
    if (simulator) simulator.backgroundHandler = handler
  },
  connect(serviceUrl) {
    if (!simulator) return
    stream?.close()
    stream = new EventSource(`${serviceUrl}__push?token=${encodeURIComponent(deviceToken())}`)
    stream.onmessage = (event) => void simulator?.push(JSON.parse(event.data) as PushMessage)
  },
}
