import type { StatusBarControl } from './statusBar.types'

export const statusBar: StatusBarControl = { setStyle() {}, setHidden() {} }
