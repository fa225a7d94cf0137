import { type ReactNode, useEffect, useState } from 'react'
import { Animated } from 'react-native'
import { animate } from '@/components/overlays/Exit'
import { GLOBAL_NAVBAR_HEIGHT, useGlobals } from '@/core/GlobalState'
import { scale } from '@/theme/scale'
import { ProgressUploadContentsStyle } from '@/theme/sheets/ProgressUploadContentsStyle'

interface Props {
  /** The banner is there for as long as it has content. */
  children: ReactNode
}

/** Slides in from above, over the whole app, and fades out with its last content. */
export function SlidingBanner({ children }: Props) {
  const isOpen = !!children
  const [drawn, setDrawn] = useState(children)
  if (isOpen && children !== drawn) setDrawn(children)
  /** From above the screen (0) to its top (1). */
  const [place] = useState(() => new Animated.Value(0))
  const [opacity] = useState(() => new Animated.Value(1))

  useEffect(() => {
    if (!isOpen) return
    opacity.setValue(1) // it may have begun to fade
    animate(place, 1, 500).start()
    return () =>
      animate(opacity, 0, 300).start(({ finished }) => {
        if (!finished) return
        place.setValue(0)
        setDrawn(null)
      })
  }, [isOpen, place, opacity])

  const navbarHeight = useGlobals((get) => get(GLOBAL_NAVBAR_HEIGHT))
  // Some content is a little higher than the bar.
  const above = -navbarHeight - scale(20)
  const translateY = place.interpolate({ inputRange: [0, 1], outputRange: [above, 0] })
  return (
    <Animated.View
      aria-live="polite"
      pointerEvents={isOpen ? 'auto' : 'none'}
      style={[ProgressUploadContentsStyle.mainContainer, { opacity, transform: [{ translateY }] }]}
    >
      {drawn}
    </Animated.View>
  )
}
