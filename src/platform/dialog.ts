import type { ViewProps } from 'react-native'

/** For the view of an overlay that is to be answered before anything else. */
export const dialog: ViewProps = { role: 'dialog', 'aria-modal': true }
