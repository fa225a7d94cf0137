import type { Storage } from './storage.types'

/** What a phone keeps outside the app's store, such as the push token: not the app's to see or to clear. */
export const DEVICE_PREFIX = 'device:'

const RESERVE = `${DEVICE_PREFIX}reserve`
/** Of the browser's five million or so. */
const RESERVED_CHARACTERS = 50_000
let reservedFor: readonly string[] = []

const roomOf = (key: string) => {
  const text = localStorage.getItem(key)
  return text === null ? 0 : key.length + text.length
}

/** Takes up what the texts that it is reserved for leave of their room. */
function holdReserve() {
  try {
    const left = Math.max(RESERVED_CHARACTERS - reservedFor.reduce((sum, key) => sum + roomOf(key), 0), 0)
    if (localStorage.getItem(RESERVE)?.length !== left) localStorage.setItem(RESERVE, ' '.repeat(left))
  } catch {} // full already: the next change tries again
}

// The work is done before the promise is handed out, which keeps the order of the calls.
export const storage: Storage = {
  async getItem(key) {
    return localStorage.getItem(key)
  },
  async setItem(key, value) {
    const isReserved = reservedFor.includes(key)
    if (isReserved) localStorage.removeItem(RESERVE)
    try {
      localStorage.setItem(key, value)
    } finally {
      if (isReserved) holdReserve()
    }
  },
  async removeItem(key) {
    localStorage.removeItem(key)
  },
  async getAllKeys() {
    return Object.keys(localStorage).filter((key) => !key.startsWith(DEVICE_PREFIX))
  },
  async multiRemove(keys) {
    for (const key of keys) localStorage.removeItem(key)
  },
  reserveFor(keys) {
    reservedFor = keys
    holdReserve()
  },
  watch: (key, listener) =>
    window.addEventListener('storage', (change) => {
      if (change.key === key) listener(change.newValue)
    }),
}
