import type { ViewProps } from 'react-native'

export interface TapFilterProps extends ViewProps {
  /** Called before the children get a tap; return false to block it. `isQuick`: as in `quickTaps`. */
  accepts: (isQuick: boolean) => boolean
}
