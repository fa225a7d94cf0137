import { PureComponent } from 'react'
import { Animated, Easing, Pressable, StyleSheet } from 'react-native'
import { spokenGlyph } from '@/components/spokenGlyph'
import { nativeDriver } from '@/platform/nativeDriver'
import { type GlyphName, Icon } from '@/theme/Icon'

interface Props {
  name?: GlyphName
  size: number
  color?: string
  /** Side of the touch area and diameter of the ripple. */
  containerSize?: number
  onPress?: () => void
  testID?: string
}

const MAX_OPACITY = 0.1
const LOCK_MS = 1000

/** A glyph with a ripple under the finger; it takes one press a second. */
export class RippleButton extends PureComponent<Props> {
  private scaleValue = new Animated.Value(0.01)
  private opacityValue = new Animated.Value(MAX_OPACITY)
  private locked = false

  private grow = () => {
    const easing = Easing.bezier(0, 0, 0.2, 1)
    Animated.timing(this.scaleValue, { toValue: 1, duration: 100, easing, useNativeDriver: nativeDriver }).start()
  }

  private fade = () => {
    Animated.timing(this.opacityValue, { toValue: 0, useNativeDriver: nativeDriver }).start(() => {
      this.scaleValue.setValue(0.01)
      this.opacityValue.setValue(MAX_OPACITY)
    })
  }

  // The zero timer lets the ripple's first frame through before the action blocks the thread.
  private press = () => {
    setTimeout(() => {
      if (this.locked) return
      this.locked = true
      this.props.onPress?.()
      setTimeout(() => {
        this.locked = false
      }, LOCK_MS)
    }, 0)
  }

  render() {
    const { name, size, color, containerSize = size * 1.8, testID } = this.props
    const box = { width: containerSize, height: containerSize }
    const ripple = {
      borderRadius: containerSize / 2,
      backgroundColor: color ?? 'black',
      opacity: this.opacityValue,
      transform: [{ scale: this.scaleValue }],
    }
    return (
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={name && spokenGlyph(name)}
        testID={testID}
        style={[styles.box, box]}
        onPressIn={this.grow}
        onPressOut={this.fade}
        onPress={this.press}
      >
        <Animated.View style={[styles.ripple, box, ripple]} />
        <Icon name={name} size={size} color={color} />
      </Pressable>
    )
  }
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  ripple: { position: 'absolute', top: 0, left: 0 },
})
