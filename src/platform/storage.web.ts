import type { Storage } from './storage.types'

/** For data that a phone keeps outside the app's storage, such as the push token. `getAllKeys` leaves it out. */
export const DEVICE_PREFIX = 'device:'

const RESERVE = `${DEVICE_PREFIX}reserve`
/** A browser's storage has about five million. */
const RESERVED_CHARACTERS = 50_000
let reservedFor: readonly string[] = []

const roomOf = (key: string) => {
  const text = localStorage.getItem(key)
  return text === null ? 0 : key.length + text.length
}

/** Fills the part of the reserved space that the reserved keys don't use. */
function holdReserve() {
  try {
    const left = Math.max(RESERVED_CHARACTERS - reservedFor.reduce((sum, key) => sum + roomOf(key), 0), 0)
    if (localStorage.getItem(RESERVE)?.length !== left) localStorage.setItem(RESERVE, ' '.repeat(left))
  } catch {} // already full: the next change tries again
}

// `localStorage` is synchronous, so the operations keep the order of their calls.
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
