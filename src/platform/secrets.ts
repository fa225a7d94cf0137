import * as SecureStore from 'expo-secure-store'
import type { Secrets } from './secrets.types'

// Readable once the phone has been unlocked after its start, since a push message may wake the app while it is locked.
const options = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY }

export const secrets: Secrets = {
  separate: true,
  get: (key) => SecureStore.getItemAsync(key, options),
  set: (key, value) => SecureStore.setItemAsync(key, value, options),
  remove: (key) => SecureStore.deleteItemAsync(key, options),
}
