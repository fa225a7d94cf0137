const EXPECTED = 'Non-serializable values were found in the navigation state'

// Scenes get functions among their parameters, and the app stores no navigation state that would need to be written down.
// The navigation library warns about it all the same while the app is developed.
if (__DEV__) {
  const { warn } = console
  console.warn = (...told: unknown[]) => {
    if (!String(told[0]).startsWith(EXPECTED)) warn(...told)
  }
}
