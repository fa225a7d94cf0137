import { PureComponent, type ReactNode } from 'react'
import { Animated, type GestureResponderEvent, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import starColor from '@/assets/star-color.webp'
import { DoubleTapTouchable } from '@/components/DoubleTapTouchable'
import { isLoggedIn, isLoggedInUser } from '@/core/GlobalState'
import { nativeDriver } from '@/platform/nativeDriver'
import { RemoteImage } from '@/platform/RemoteImage'
import { STAR_SIZE, starStyleOpacityParams, starStyleTransformParams, VOTE_SIZE } from '@/theme/sizes'
import { setLiked, setVoted, showVoteRefusal } from './likesAndVotes'
import { footerOf } from './PhotosService'
import type { PhotoRecord } from './records'
import { VoteSign } from './VoteSign'

interface Props {
  photo: PhotoRecord
  /** Votes for the photo, in place of giving it a star. */
  showVote?: boolean
  toggleVoteSuccessCallback?: () => void
  oneTapCallback?: () => void
  onPressIn?: () => void
  onPressOut?: () => void
  style?: StyleProp<ViewStyle>
  /** The picture. */
  children: ReactNode
}

/** Where the star shows that the tap has given. */
type Place = { x: number; y: number }

/** A picture that a double tap gives the viewer's star or vote. It never takes one back. */
export class VotingDoubleTap extends PureComponent<Props, { star: Place | null }> {
  state = { star: null as Place | null }
  private visibility = new Animated.Value(1)

  private handleDoubleTap = ({ nativeEvent }: GestureResponderEvent) => {
    const { photo, showVote } = this.props
    if (!isLoggedIn() || isLoggedInUser(photo.userId) || this.state.star) return
    const { hasLiked, hasVoted } = footerOf(photo)
    if (showVote ? hasVoted : hasLiked) return
    const place = { x: nativeEvent.locationX, y: nativeEvent.locationY }
    if (showVote) this.vote(place)
    else {
      setLiked(photo, true)
      this.showStar(place)
    }
  }

  private async vote(place: Place) {
    try {
      if (!(await setVoted(this.props.photo, true, false))) return
      this.showStar(place)
      this.props.toggleVoteSuccessCallback?.()
    } catch (failure) {
      showVoteRefusal(failure)
    }
  }

  private showStar(star: Place) {
    this.setState({ star })
    const { visibility } = this
    Animated.sequence([
      Animated.spring(visibility, { toValue: 2, tension: 100, friction: 15, useNativeDriver: nativeDriver }),
      Animated.timing(visibility, { toValue: 1, duration: 200, useNativeDriver: nativeDriver }),
    ]).start(() => this.setState({ star: null }))
  }

  private renderStar({ x, y }: Place) {
    const { showVote } = this.props
    const size = showVote ? VOTE_SIZE : STAR_SIZE
    const look = {
      left: x - size / 2,
      top: y - size / 2,
      width: size,
      height: size,
      opacity: this.visibility.interpolate(starStyleOpacityParams),
      transform: [{ scale: this.visibility.interpolate(starStyleTransformParams) }],
    }
    return (
      <Animated.View style={[styles.star, look]}>
        {showVote ? (
          <VoteSign />
        ) : (
          <RemoteImage source={starColor} resizeMode="contain" style={{ width: size, height: size }} />
        )}
      </Animated.View>
    )
  }

  render() {
    const { style, children, oneTapCallback, onPressIn, onPressOut } = this.props
    return (
      <DoubleTapTouchable
        style={style}
        onDoubleTap={this.handleDoubleTap}
        oneTapCallback={oneTapCallback}
        onPressIn={onPressIn}
        onPressOut={onPressOut}
      >
        {children}
        {this.state.star && this.renderStar(this.state.star)}
      </DoubleTapTouchable>
    )
  }
}

const styles = StyleSheet.create({
  star: { position: 'absolute', zIndex: 10, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
})
