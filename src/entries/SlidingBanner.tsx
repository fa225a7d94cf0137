import { type ReactNode, useEffect, useState } from 'react'
import { Animated } from 'react-native'
import { animate } from '@/components/overlays/Exit'
import { GLOBAL_NAVBAR_HEIGHT, useGlobals } from '@/core/GlobalState'
import { scale } from '@/theme/scale'
import { ProgressUploadContentsStyle } from '@/theme/sheets/ProgressUploadContentsStyle'

interface Props {
  /** The banner is shown as long as it has content. */
  children: ReactNode
}

/** Slides in from the top, above the whole app. Without content it fades out, still showing the last one. */
export function SlidingBanner({ children }: Props) {
  const isOpen = !!children
  const [lastContent, setLastContent] = useState(children)
  if (isOpen && children !== lastContent) setLastContent(children)
  /** 0 is above the screen, 1 at its top. */
  const [place] = useState(() => new Animated.Value(0))
  const [opacity] = useState(() => new Animated.Value(1))

  useEffect(() => {
    if (!isOpen) return
    opacity.setValue(1) // it may be fading out
    animate(place, 1, 500).start()
    return () =>
      animate(opacity, 0, 300).start(({ finished }) => {
        if (!finished) return
        place.setValue(0)
        setLastContent(null)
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
      {lastContent}
    </Animated.View>
  )
}
