import type { Secrets } from './secrets.types'

export const secrets: Secrets = {
  separate: false,
  async get() {
    return null
  },
  async set() {
    throw new Error('A browser keeps no separate secrets')
  },
  async remove() {},
}
