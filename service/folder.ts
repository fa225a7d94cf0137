import { dirname, join } from 'node:path'

const program = process.argv[1] ?? ''

/** True for `node service/server.ts`, false for tests, which import the service. */
export const isProgram = /[\\/]service[\\/]server\.ts$/.test(program)

/** The folder of this file. Jest can't read `import.meta`, but all tests run in the repository's root. */
export const folder = isProgram ? dirname(program) : join(process.cwd(), 'service')
