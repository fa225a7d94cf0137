// The guard is replaced by its value when the app is built, so a plain build doesn't hold the simulator at all.
export const simulator =
  process.env.EXPO_PUBLIC_PHONE_SIMULATOR === '1' ? (require('./phone') as typeof import('./phone')).simulator : null
