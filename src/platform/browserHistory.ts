import type { AfterHistoryStep, BrowserHistory } from './browserHistory.types'

export const browserHistory: BrowserHistory = { enabled: false, prefixes: [] }

export const afterHistoryStep: AfterHistoryStep = (action) => action()
