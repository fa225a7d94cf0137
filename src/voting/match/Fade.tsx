import { type ReactNode, useState } from 'react'
import { Animated, type StyleProp, type ViewStyle } from 'react-native'
import { animate } from '@/components/overlays/Exit'
import { useChange } from '@/core/useChange'

interface Props {
  isShown: boolean
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** Fades in and out. While invisible, it renders nothing. */
export function Fade({ isShown, style, children }: Props) {
  const [isMounted, setMounted] = useState(isShown)
  const [opacity] = useState(() => new Animated.Value(isShown ? 1 : 0))
  useChange(isShown, () => {
    setMounted(true)
    // If it is shown again while it fades out, it must stay: that animation ends unfinished.
    animate(opacity, isShown ? 1 : 0, 300).start(({ finished }) => finished && setMounted(isShown))
  })
  return (isShown || isMounted) && <Animated.View style={[style, { opacity }]}>{children}</Animated.View>
}
