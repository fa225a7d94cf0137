import { StatusBar } from 'react-native'
import type { StatusBarControl } from './statusBar.types'

export const statusBar: StatusBarControl = {
  setStyle: (style) => StatusBar.setBarStyle(style === 'light' ? 'light-content' : 'dark-content'),
  setHidden: (hidden) => StatusBar.setHidden(hidden),
}
