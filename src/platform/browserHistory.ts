import type { BrowserHistory, OnceArrived } from './browserHistory.types'

export const browserHistory: BrowserHistory = { enabled: false, prefixes: [] }

export const onceArrived: OnceArrived = (action) => action()
