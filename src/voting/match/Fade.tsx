import { PureComponent, type ReactNode } from 'react'
import { Animated, type StyleProp, type ViewStyle } from 'react-native'
import { animate } from '@/components/overlays/Exit'

interface Props {
  isShown: boolean
  /** Milliseconds before it comes. */
  delay?: number
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** Fades in and out, and isn't there while it can't be seen. */
export class Fade extends PureComponent<Props, { isThere: boolean }> {
  state = { isThere: this.props.isShown }
  private opacity = new Animated.Value(this.props.isShown ? 1 : 0)

  static getDerivedStateFromProps = ({ isShown }: Props) => (isShown ? { isThere: true } : null)

  componentDidUpdate(before: Props) {
    const { isShown, delay = 0 } = this.props
    if (isShown === before.isShown) return
    if (isShown) Animated.sequence([Animated.delay(delay), animate(this.opacity, 1, 300)]).start()
    else animate(this.opacity, 0, 300).start(({ finished }) => finished && this.setState({ isThere: false }))
  }

  render() {
    const { style, children } = this.props
    return this.state.isThere && <Animated.View style={[style, { opacity: this.opacity }]}>{children}</Animated.View>
  }
}
