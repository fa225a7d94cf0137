import { useLayoutEffect, useState } from 'react'
import { Animated, View } from 'react-native'
import { ImagePH } from '@/components/ImagePH'
import { hideImageZoom } from '@/store/ActionCreators'
import { store } from '@/store/store'
import { useAppState } from '@/store/useAppState'
import { ImageZoomStyle } from '@/theme/sheets/ImageZoomStyle'
import { animate } from './Exit'

/** The photo that the user is zooming with two fingers, above everything else on the screen. */
export function ImageZoom() {
  const { show, startAnimation, data } = useAppState((state) => state.imageZoom)
  /** Moves the photo from where the fingers left it (0) back to its place in the list (1). */
  const [back] = useState(() => new Animated.Value(0))
  const isGoingBack = show && startAnimation

  // A layout effect, to reset `back` before the next paint: if the user zooms again at once, the photo would jump.
  useLayoutEffect(() => {
    if (!isGoingBack) return
    animate(back, 1, 300).start(({ finished }) => finished && store.dispatch(hideImageZoom()))
    return () => back.setValue(0)
  }, [isGoingBack, back])

  if (!show || !data) return null
  const { source, width, height, imageY, dx, dy, newScale } = data
  const size = Math.max(newScale, 1)
  const to = (from: number, rest: number) => back.interpolate({ inputRange: [0, 1], outputRange: [from, rest] })
  const transform = [{ scale: to(size, 1) }, { translateY: to(dy / size, 0) }, { translateX: to(dx / size, 0) }]
  return (
    <View style={ImageZoomStyle.mainContainer} pointerEvents="none">
      <Animated.View style={{ width, height, top: imageY, transform }}>
        <ImagePH source={{ uri: source }} resizeMode="contain" style={ImageZoomStyle.image} />
      </Animated.View>
    </View>
  )
}
