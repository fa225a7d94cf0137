import { PureComponent, type ReactNode } from 'react'
import { Animated } from 'react-native'
import { animate } from '@/components/overlays/Exit'
import { navbarHeight } from '@/core/AppConstants'
import { scale } from '@/theme/scale'
import { ProgressUploadContentsStyle } from '@/theme/sheets/ProgressUploadContentsStyle'

interface Props {
  /** The banner is there for as long as it has content. */
  children: ReactNode
}

/** Slides in from above, over the whole app, and fades out with its last content. */
export class SlidingBanner extends PureComponent<Props, { drawn: ReactNode }> {
  state = { drawn: null }
  /** From above the screen (0) to its top (1). */
  private place = new Animated.Value(0)
  private opacity = new Animated.Value(1)

  static getDerivedStateFromProps = ({ children }: Props) => (children ? { drawn: children } : null)

  componentDidMount() {
    if (this.props.children) this.slideIn()
  }

  componentDidUpdate({ children }: Props) {
    if (this.props.children && !children) this.slideIn()
    if (!this.props.children && children) this.fadeOut()
  }

  private slideIn() {
    this.opacity.setValue(1) // it may have begun to fade
    animate(this.place, 1, 500).start()
  }

  private fadeOut() {
    animate(this.opacity, 0, 300).start(({ finished }) => {
      if (!finished) return
      this.place.setValue(0)
      this.setState({ drawn: null })
    })
  }

  render() {
    // Some content is a little higher than the bar.
    const above = -navbarHeight - scale(20)
    const translateY = this.place.interpolate({ inputRange: [0, 1], outputRange: [above, 0] })
    return (
      <Animated.View
        aria-live="polite"
        pointerEvents={this.props.children ? 'auto' : 'none'}
        style={[ProgressUploadContentsStyle.mainContainer, { opacity: this.opacity, transform: [{ translateY }] }]}
      >
        {this.state.drawn}
      </Animated.View>
    )
  }
}
