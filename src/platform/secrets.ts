import * as SecureStore from 'expo-secure-store'
import type { Secrets } from './secrets.types'

// Readable after the phone's first unlock since its start: a push message may start the app while the phone is locked.
const options = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY }

export const secrets: Secrets = {
  separate: true,
  get: (key) => SecureStore.getItemAsync(key, options),
  set: (key, value) => SecureStore.setItemAsync(key, value, options),
  remove: (key) => SecureStore.deleteItemAsync(key, options),
}
