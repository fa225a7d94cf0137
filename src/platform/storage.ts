import AsyncStorage from '@react-native-async-storage/async-storage'
import type { Storage } from './storage.types'

// One after another, since the native module guarantees no order between reads and writes.
let last: Promise<unknown> = Promise.resolve()
const inTurn = <T>(operation: () => Promise<T>): Promise<T> => {
  const result = last.then(operation)
  last = result.catch(() => {})
  return result
}

export const storage: Storage = {
  getItem: (key) => inTurn(() => AsyncStorage.getItem(key)),
  setItem: (key, value) => inTurn(() => AsyncStorage.setItem(key, value)),
  removeItem: (key) => inTurn(() => AsyncStorage.removeItem(key)),
  getAllKeys: () => inTurn(async () => [...(await AsyncStorage.getAllKeys())]),
  multiRemove: (keys) => inTurn(() => AsyncStorage.multiRemove(keys)),
  // Only the browser needs these: on phones, nothing else uses the app's storage.
  reserveFor() {},
  watch() {},
}
