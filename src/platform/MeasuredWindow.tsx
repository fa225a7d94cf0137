import { type ReactNode, useState } from 'react'
import { type Metrics, SafeAreaListener } from 'react-native-safe-area-context'

/** The app's window, and how far the system's bars and the camera cover it. Null until it is measured. */
export let measuredWindow: Pick<Metrics, 'frame' | 'insets'> | null = null

/**
 * Mounts its children once the window has been measured. All sizes are computed from it when their modules are first
 * used, and the system can start the app without a window, for a push message.
 */
export function MeasuredWindow({ children }: { children: ReactNode }) {
  const [isMeasured, setIsMeasured] = useState(measuredWindow !== null)
  if (isMeasured) return children
  const begin = (measured: NonNullable<typeof measuredWindow>) => {
    measuredWindow = measured
    setIsMeasured(true)
  }
  return <SafeAreaListener onChange={begin} />
}
