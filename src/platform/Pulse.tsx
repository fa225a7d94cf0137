import { PureComponent } from 'react'
import { Animated } from 'react-native'
import type { PulseProps } from './Pulse.types'

export class Pulse extends PureComponent<PulseProps> {
  private value = new Animated.Value(0)

  componentDidMount() {
    const to = (toValue: number) => Animated.timing(this.value, { toValue, duration: 700, useNativeDriver: true })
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
