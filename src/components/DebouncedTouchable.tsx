import { type ReactNode, useRef, useState } from 'react'
import { Animated, Pressable, type PressableProps, type StyleProp, type ViewStyle } from 'react-native'
import { nativeDriver } from '@/platform/nativeDriver'

export interface TouchableProps extends Omit<PressableProps, 'style' | 'children' | 'onPress'> {
  onPress?: () => void
  /** Milliseconds after a press in which further ones are dropped; 0 lets every press through. */
  debounceTime?: number
  /** The content shrinks while pressed. */
  animated?: boolean
  minScale?: number
  /** The style of the box that shrinks. */
  animatedStyle?: StyleProp<ViewStyle>
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

interface Props extends TouchableProps {
  pressedStyle?: StyleProp<ViewStyle>
}

const PRESS_MS = 100

/**
 * The base of the app's touch targets: a press repeated in quick succession acts once. One that holds buttons is no button
 * itself but, as it leads on, a link.
 */
export function DebouncedTouchable({
  onPress,
  debounceTime = 500,
  animated = false,
  minScale = 0.95,
  animatedStyle,
  style,
  pressedStyle,
  children,
  ...props
}: Props) {
  const lastPress = useRef(Number.NEGATIVE_INFINITY)
  const [scale] = useState(() => new Animated.Value(1))

  const press = () => {
    const now = Date.now()
    // A clock that was set back doesn't lock the button.
    if (now >= lastPress.current && now - lastPress.current < debounceTime) return
    lastPress.current = now
    onPress?.()
  }
  const shrinkTo = (toValue: number) =>
    Animated.timing(scale, { toValue, duration: PRESS_MS, useNativeDriver: nativeDriver }).start()

  return (
    <Pressable
      accessibilityRole="button"
      {...props}
      onPress={press}
      onPressIn={animated ? () => shrinkTo(minScale) : props.onPressIn}
      onPressOut={animated ? () => shrinkTo(1) : props.onPressOut}
      style={pressedStyle ? ({ pressed }) => [style, pressed && pressedStyle] : style}
    >
      {animated || animatedStyle ? (
        <Animated.View style={[animatedStyle, animated && { transform: [{ scale }] }]}>{children}</Animated.View>
      ) : (
        children
      )}
    </Pressable>
  )
}
