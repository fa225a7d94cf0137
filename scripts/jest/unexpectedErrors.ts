// React reports misuse (missing keys, unknown properties …) only through console.error. A test that expects such an
// error replaces console.error with its own spy.
let errors: string[] = []

const harmless = [
  // A timer of a list or an animation may end between two steps of a test. That only means that the machine is busy.
  'not wrapped in act(',
  // React Native's and Expo's animated views find their nodes in a way that strict mode warns about.
  'is deprecated in StrictMode. %s was passed an instance',
]

/** React adds the components in which an error has occurred, beginning with the innermost. */
function textOf(part: unknown) {
  const { componentStack } = Object(part) as { componentStack?: string }
  const places = componentStack?.split('\n').filter((line) => line.includes('/src/') && !line.includes('node_modules'))
  return places ? `\n${places.slice(0, 3).join('\n')}` : String(part)
}

const collect = (...parts: unknown[]) => {
  const text = parts.map(textOf).join(' ')
  if (!harmless.some((part) => text.includes(part))) errors.push(text)
}

beforeEach(() => {
  errors = []
  console.error = collect
})

afterEach(() => {
  if (errors.length) throw new Error(`Unexpected console.error:\n${errors.join('\n')}`)
})
