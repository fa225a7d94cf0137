import { useRef, useState } from 'react'
import { Animated, Easing, Pressable, StyleSheet } from 'react-native'
import { spokenGlyph } from '@/components/spokenGlyph'
import { nativeDriver } from '@/platform/nativeDriver'
import { type GlyphName, Icon } from '@/theme/Icon'

interface Props {
  name?: GlyphName
  size: number
  color?: string
  /** Width and height of the touch area and of the ripple. */
  containerSize?: number
  onPress?: () => void
  testID?: string
}

const MAX_OPACITY = 0.1
const LOCK_MS = 1000

/** An icon button with a ripple effect. Only one press per second counts. */
export function RippleButton({ name, size, color, containerSize = size * 1.8, onPress, testID }: Props) {
  const [ripple] = useState(() => ({ scale: new Animated.Value(0.01), opacity: new Animated.Value(MAX_OPACITY) }))
  const isLocked = useRef(false)

  const grow = () => {
    const easing = Easing.bezier(0, 0, 0.2, 1)
    Animated.timing(ripple.scale, { toValue: 1, duration: 100, easing, useNativeDriver: nativeDriver }).start()
  }

  const fade = () => {
    Animated.timing(ripple.opacity, { toValue: 0, useNativeDriver: nativeDriver }).start(() => {
      ripple.scale.setValue(0.01)
      ripple.opacity.setValue(MAX_OPACITY)
    })
  }

  // The timer lets the ripple start before the action blocks the thread.
  const press = () => {
    setTimeout(() => {
      if (isLocked.current) return
      isLocked.current = true
      onPress?.()
      setTimeout(() => {
        isLocked.current = false
      }, LOCK_MS)
    }, 0)
  }

  const box = { width: containerSize, height: containerSize }
  const disc = {
    borderRadius: containerSize / 2,
    backgroundColor: color ?? 'black',
    opacity: ripple.opacity,
    transform: [{ scale: ripple.scale }],
  }
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={name && spokenGlyph(name)}
      testID={testID}
      style={[styles.box, box]}
      onPressIn={grow}
      onPressOut={fade}
      onPress={press}
    >
      <Animated.View style={[styles.ripple, box, disc]} />
      <Icon name={name} size={size} color={color} />
    </Pressable>
  )
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  ripple: { position: 'absolute', top: 0, left: 0 },
})
