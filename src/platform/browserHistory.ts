import type { BrowserHistory } from './browserHistory.types'

export const browserHistory: BrowserHistory = { enabled: false, prefixes: [] }
