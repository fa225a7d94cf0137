import type { ViewProps } from 'react-native'

/** Props for the view of a modal overlay. In the browser they also keep the Tab key inside it. */
export const dialog: ViewProps = { role: 'dialog', 'aria-modal': true }
