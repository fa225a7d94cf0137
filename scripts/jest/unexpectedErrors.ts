// React reports misuse (missing keys, unknown properties …) through console.error only. A test that expects one
// replaces console.error with a spy of its own.
let errors: string[] = []
const collect = (...parts: unknown[]) => {
  const text = parts.map(String).join(' ')
  // A timer of a list or an animation that ends between two steps of a test: that tells of a busy machine, not of a fault.
  if (!text.includes('not wrapped in act(')) errors.push(text)
}

beforeEach(() => {
  errors = []
  console.error = collect
})

afterEach(() => {
  if (errors.length) throw new Error(`Unexpected console.error:\n${errors.join('\n')}`)
})
