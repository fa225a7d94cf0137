import type { LinkingOptions, ParamListBase } from '@react-navigation/native'

/** Lets the browser's back and forward buttons move through the scenes. */
export type BrowserHistory = LinkingOptions<ParamListBase>

/** Runs the action once the browser has finished a step in its history that has just begun; on phones at once. */
export type AfterHistoryStep = (action: () => void) => void
