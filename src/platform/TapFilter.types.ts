import type { ViewProps } from 'react-native'

export interface TapFilterProps extends ViewProps {
  /** Asked before anything inside gets a tap: false keeps it away. `isQuick`: it follows another one at the same place. */
  accepts: (isQuick: boolean) => boolean
}
