import type { Push, PushMessage } from './push.types'
import { simulator } from './simulator/simulator'
import { DEVICE_PREFIX } from './storage.web'

const TOKEN_KEY = `${DEVICE_PREFIX}pushToken`

/** No push service knows this token, but the app's own service wants one with every sign-in. */
function deviceToken() {
  const stored = localStorage.getItem(TOKEN_KEY)
  if (stored) return stored
  // randomUUID is missing on pages that come over plain http from another machine.
  const bytes = [...crypto.getRandomValues(new Uint8Array(16))]
  const token = `browser-${bytes.map((byte) => byte.toString(16).padStart(2, '0')).join('')}`
  localStorage.setItem(TOKEN_KEY, token)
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
