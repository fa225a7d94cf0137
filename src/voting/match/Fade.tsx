import { PureComponent, type ReactNode } from 'react'
import { Animated, type StyleProp, type ViewStyle } from 'react-native'
import { animate } from '@/components/overlays/Exit'

interface Props {
  isShown: boolean
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** Fades in and out, and isn't there while it can't be seen. */
export class Fade extends PureComponent<Props, { isThere: boolean }> {
  state = { isThere: this.props.isShown }
  private opacity = new Animated.Value(this.props.isShown ? 1 : 0)

  static getDerivedStateFromProps = ({ isShown }: Props) => (isShown ? { isThere: true } : null)

  componentDidUpdate(before: Props) {
    const { isShown } = this.props
    if (isShown === before.isShown) return
    // Shown again on its way out, it stays.
    const end = ({ finished }: { finished: boolean }) => finished && this.setState({ isThere: isShown })
    animate(this.opacity, isShown ? 1 : 0, 300).start(end)
  }

  render() {
    const { style, children } = this.props
    return this.state.isThere && <Animated.View style={[style, { opacity: this.opacity }]}>{children}</Animated.View>
  }
}
