// React reports misuse (missing keys, updates outside act …) through console.error only. A test that expects one
// replaces console.error with a spy of its own.
let errors: string[] = []
const collect = (...parts: unknown[]) => {
  errors.push(parts.map(String).join(' '))
}

beforeEach(() => {
  errors = []
  console.error = collect
})

afterEach(() => {
  if (errors.length) throw new Error(`Unexpected console.error:\n${errors.join('\n')}`)
})
