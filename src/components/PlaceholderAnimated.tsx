import { Pulse } from '@/platform/Pulse'
import type { PulseProps } from '@/platform/Pulse.types'

/** A box of a loading skeleton: its caller gives size, shape and colour, it pulses. */
export const PlaceholderAnimated = (props: PulseProps) => <Pulse {...props} />
