import { PureComponent } from 'react'
import { Animated, type StyleProp, type ViewStyle } from 'react-native'
import { nativeDriver } from '@/platform/nativeDriver'

/** A box of a loading skeleton: its caller gives size, shape and colour, it pulses. */
export class PlaceholderAnimated extends PureComponent<{ style?: StyleProp<ViewStyle> }> {
  private value = new Animated.Value(0)

  componentDidMount() {
    const to = (toValue: number) =>
      Animated.timing(this.value, { toValue, duration: 700, useNativeDriver: nativeDriver })
    Animated.loop(Animated.sequence([to(1), to(0)])).start()
  }

  componentWillUnmount() {
    this.value.stopAnimation()
  }

  render() {
    const opacity = this.value.interpolate({ inputRange: [0, 1], outputRange: [0.3, 1] })
    return <Animated.View style={[{ opacity }, this.props.style]} />
  }
}
