import { getCrashlytics, recordError, setAttribute, setUserId } from '@react-native-firebase/crashlytics'
import type { CrashReporter } from './crashReporter.types'

const ignore = () => {} // a report that can't be written must not cause another error

export const crashReporter: CrashReporter = {
  setUserId: (id) => void setUserId(getCrashlytics(), id).catch(ignore),
  setAttribute: (name, value) => void setAttribute(getCrashlytics(), name, value).catch(ignore),
  recordError(text, code) {
    const error = new Error(text)
    error.name = `Code ${code}`
    recordError(getCrashlytics(), error)
  },
}
