// The build replaces the variable by its value, so that a normal build doesn't contain the simulator.
export const simulator =
  process.env.EXPO_PUBLIC_PHONE_SIMULATOR === '1' ? (require('./phone') as typeof import('./phone')).simulator : null
