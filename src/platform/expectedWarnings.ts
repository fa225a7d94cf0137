const EXPECTED = 'Non-serializable values were found in the navigation state'

// Scenes may get functions as parameters, because the app never stores its navigation state. The navigation library
// warns about them anyway in development.
if (__DEV__) {
  const { warn } = console
  console.warn = (...args: unknown[]) => {
    if (!String(args[0]).startsWith(EXPECTED)) warn(...args)
  }
}
