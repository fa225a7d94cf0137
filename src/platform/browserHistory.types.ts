import type { LinkingOptions, ParamListBase } from '@react-navigation/native'

/** Lets the browser's back and forward keys walk through the scenes. */
export type BrowserHistory = LinkingOptions<ParamListBase>
