import { PureComponent, type ReactElement } from 'react'
import { Animated, type StyleProp, type ViewStyle } from 'react-native'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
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

/** The viewer's own star or vote: it pops up when it is given, here or anywhere else. */
export class MarkButton extends PureComponent<Props, { hasPopped: boolean }> {
  // Until then the button is still: a list has many, and what can move costs it more.
  state = { hasPopped: false }
  private pop = new Animated.Value(REST)
  private look = {
    transform: [{ scale: this.pop.interpolate({ inputRange: [1, 1.3, REST], outputRange: [1, 1.6, 1] }) }],
  }

  componentDidUpdate({ isOn: wasOn }: Props) {
    const { isOn } = this.props
    if (isOn === wasOn) return
    this.pop.setValue(isOn ? 1 : REST)
    if (!isOn) return
    this.setState({ hasPopped: true })
    Animated.sequence([
      Animated.timing(this.pop, { toValue: 2, duration: 150, useNativeDriver: nativeDriver }),
      Animated.spring(this.pop, { toValue: REST, tension: 100, friction: 15, useNativeDriver: nativeDriver }),
    ]).start()
  }

  render() {
    const { label, isOn, onPress, debounceTime, style, children, caption } = this.props
    return (
      <TouchableOpacityDebounced
        accessibilityRole="checkbox"
        accessibilityLabel={label}
        aria-checked={isOn}
        debounceTime={debounceTime}
        style={[PhotoCardStyle.starsContainerStyle, PhotoCardStyle.starStyle, style]}
        onPress={onPress}
      >
        {this.state.hasPopped ? <Animated.View style={this.look}>{children}</Animated.View> : children}
        {caption}
      </TouchableOpacityDebounced>
    )
  }
}
