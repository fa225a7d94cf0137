import type { ErrorHandler, ErrorHook } from './errorHook.types'

interface ErrorUtils {
  getGlobalHandler(): ErrorHandler | undefined
  setGlobalHandler(handler: ErrorHandler): void
}

// React Native sets this global before the app's code runs. There is no import for it.
const errorUtils = () => (globalThis as unknown as { ErrorUtils: ErrorUtils }).ErrorUtils

export const errorHook: ErrorHook = {
  get: () => errorUtils().getGlobalHandler(),
  set: (handler) => errorUtils().setGlobalHandler(handler),
}
