import { PureComponent } from 'react'
import { Animated, View } from 'react-native'
import type { ConnectedProps } from 'react-redux'
import { ImagePH } from '@/components/ImagePH'
import { hideImageZoom } from '@/store/ActionCreators'
import { connect } from '@/store/connect'
import { ImageZoomStyle } from '@/theme/sheets/ImageZoomStyle'
import { animate } from './Exit'

const bound = connect((state) => state.imageZoom, { hideImageZoom })

/** The photo under the user's two fingers, above everything else on the screen. */
class Zoom extends PureComponent<ConnectedProps<typeof bound>> {
  /** From where the fingers left the picture (0) to its place in the list (1). */
  private back = new Animated.Value(0)

  componentDidUpdate(before: ConnectedProps<typeof bound>) {
    const { show, startAnimation } = this.props
    if (startAnimation && !before.startAnimation) {
      animate(this.back, 1, 300).start(({ finished }) => finished && this.props.hideImageZoom())
    }
    // Hidden, or already pinched again.
    if (before.startAnimation && (!startAnimation || !show)) this.back.setValue(0)
  }

  render() {
    const { show, data } = this.props
    if (!show || !data) return null
    const { source, width, height, imageY, dx, dy, newScale } = data
    const size = Math.max(newScale, 1)
    const to = (from: number, rest: number) => this.back.interpolate({ inputRange: [0, 1], outputRange: [from, rest] })
    const transform = [{ scale: to(size, 1) }, { translateY: to(dy / size, 0) }, { translateX: to(dx / size, 0) }]
    return (
      <View style={ImageZoomStyle.mainContainer} pointerEvents="none">
        <Animated.View style={{ width, height, top: imageY, transform }}>
          <ImagePH source={{ uri: source }} resizeMode="contain" style={ImageZoomStyle.image} />
        </Animated.View>
      </View>
    )
  }
}

export const ImageZoom = bound(Zoom)
