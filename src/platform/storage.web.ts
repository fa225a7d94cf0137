import type { Storage } from './storage.types'

/** What a phone keeps outside the app's store, such as the push token: not the app's to see or to clear. */
export const DEVICE_PREFIX = 'device:'

// The work is done before the promise is handed out, which keeps the order of the calls.
export const storage: Storage = {
  async getItem(key) {
    return localStorage.getItem(key)
  },
  async setItem(key, value) {
    localStorage.setItem(key, value)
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
}
