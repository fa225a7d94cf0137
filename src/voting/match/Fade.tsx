import { type ReactNode, useState } from 'react'
import { Animated, type StyleProp, type ViewStyle } from 'react-native'
import { animate } from '@/components/overlays/Exit'
import { useChange } from '@/core/useChange'

interface Props {
  isShown: boolean
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** Fades in and out, and isn't there while it can't be seen. */
export function Fade({ isShown, style, children }: Props) {
  const [isThere, setThere] = useState(isShown)
  const [opacity] = useState(() => new Animated.Value(isShown ? 1 : 0))
  useChange(isShown, () => {
    setThere(true)
    // Shown again on its way out, it stays.
    animate(opacity, isShown ? 1 : 0, 300).start(({ finished }) => finished && setThere(isShown))
  })
  return (isShown || isThere) && <Animated.View style={[style, { opacity }]}>{children}</Animated.View>
}
