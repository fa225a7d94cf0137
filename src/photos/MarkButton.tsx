import { type ReactElement, useState } from 'react'
import { Animated, type StyleProp, type ViewStyle } from 'react-native'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { useChange } from '@/core/useChange'
import { nativeDriver } from '@/platform/nativeDriver'
import { PhotoCardStyle } from '@/theme/sheets/PhotoCardStyle'

interface Props {
  label: string
  isOn: boolean
  onPress: () => void
  /** 0 lets a double tap press twice. */
  debounceTime?: number
  style?: StyleProp<ViewStyle>
  /** The glyph as it is now. */
  children: ReactElement
  /** Below the glyph, and pressed with it. */
  caption?: ReactElement
}

const REST = 3

/** What can move costs a list more, and it has many buttons: each is still until it first pops. */
function aPop() {
  const size = new Animated.Value(REST)
  const scale = size.interpolate({ inputRange: [1, 1.3, REST], outputRange: [1, 1.6, 1] })
  return { size, look: { transform: [{ scale }] } }
}

/** The viewer's own star or vote: it pops up when it is given, here or anywhere else. */
export function MarkButton({ label, isOn, onPress, debounceTime, style, children, caption }: Props) {
  const [pop, setPop] = useState<ReturnType<typeof aPop> | null>(null)

  useChange(isOn, () => {
    if (!isOn) return pop?.size.setValue(REST)
    const next = pop ?? aPop()
    const { size } = next
    setPop(next)
    size.setValue(1)
    Animated.sequence([
      Animated.timing(size, { toValue: 2, duration: 150, useNativeDriver: nativeDriver }),
      Animated.spring(size, { toValue: REST, tension: 100, friction: 15, useNativeDriver: nativeDriver }),
    ]).start()
  })

  return (
    <TouchableOpacityDebounced
      accessibilityRole="checkbox"
      accessibilityLabel={label}
      aria-checked={isOn}
      debounceTime={debounceTime}
      style={[PhotoCardStyle.starsContainerStyle, PhotoCardStyle.starStyle, style]}
      onPress={onPress}
    >
      {pop ? <Animated.View style={pop.look}>{children}</Animated.View> : children}
      {caption}
    </TouchableOpacityDebounced>
  )
}
