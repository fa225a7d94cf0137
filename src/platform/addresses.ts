const schemeOf = (url: string) => /^\s*([a-z][a-z0-9+.-]*):/i.exec(url)?.[1]?.toLowerCase() ?? ''

/** Addresses come from the service and from users; these schemes would run code or open files inside the app. */
const REFUSED = ['javascript', 'vbscript', 'data', 'blob', 'file', 'content', 'intent', 'about', 'filesystem']

export const isPage = (url: string) => ['http', 'https'].includes(schemeOf(url))

export const isForBrowser = (url: string) => ['http', 'https', 'mailto', 'tel', 'sms'].includes(schemeOf(url))

export const mayOpen = (url: string) => schemeOf(url) !== '' && !REFUSED.includes(schemeOf(url))

/** "https://example.com:8080"; null if it isn't a web page. */
export const originOf = (url: string) => /^https?:\/\/[^/?#\\]+/i.exec(url)?.[0].toLowerCase() ?? null
