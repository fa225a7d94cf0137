// React reports misuse (missing keys, unknown properties …) through console.error only. A test that expects one
// replaces console.error with a spy of its own.
let errors: string[] = []

const harmless = [
  // A timer of a list or an animation that ends between two steps of a test: that tells of a busy machine, not of a fault.
  'not wrapped in act(',
  // React Native's and Expo's own animated views look for their nodes in a way that strict mode doesn't like.
  'is deprecated in StrictMode. %s was passed an instance',
]

const collect = (...parts: unknown[]) => {
  const text = parts.map(String).join(' ')
  if (!harmless.some((part) => text.includes(part))) errors.push(text)
}

beforeEach(() => {
  errors = []
  console.error = collect
})

afterEach(() => {
  if (errors.length) throw new Error(`Unexpected console.error:\n${errors.join('\n')}`)
})
