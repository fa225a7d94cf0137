import type { LinkingOptions, ParamListBase } from '@react-navigation/native'

/** Lets the browser's back and forward buttons move through the scenes. */
export type BrowserHistory = LinkingOptions<ParamListBase>

/** Runs the action after the browser's current step in its history; on phones at once. */
export type AfterHistoryStep = (action: () => void) => void
