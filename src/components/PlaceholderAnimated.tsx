import { Pulse } from '@/platform/Pulse'
import type { PulseProps } from '@/platform/Pulse.types'

/** A pulsing box for a loading skeleton. The caller sets its size, shape and colour. */
export const PlaceholderAnimated = (props: PulseProps) => <Pulse {...props} />
