import type { LinkingOptions, ParamListBase } from '@react-navigation/native'

/** Lets the browser's back and forward keys walk through the scenes. */
export type BrowserHistory = LinkingOptions<ParamListBase>

/** Runs the action once the browser, which is on its way to another of its pages, is there. */
export type OnceArrived = (action: () => void) => void
