import { type ReactNode, useState } from 'react'
import { Animated, type GestureResponderEvent, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import starColor from '@/assets/star-color.webp'
import { DoubleTapTouchable } from '@/components/DoubleTapTouchable'
import { isLoggedIn, isLoggedInUser } from '@/core/GlobalState'
import { nativeDriver } from '@/platform/nativeDriver'
import { RemoteImage } from '@/platform/RemoteImage'
import { STAR_SIZE, starStyleOpacityParams, starStyleTransformParams, VOTE_SIZE } from '@/theme/sizes'
import { setLiked, setVoted, showVoteRefusal } from './likesAndVotes'
import { footerOf } from './PhotoService'
import type { PhotoRecord } from './records'
import { VoteSign } from './VoteSign'

interface Props {
  photo: PhotoRecord
  /** A double tap votes instead of giving a star. */
  showVote?: boolean
  toggleVoteSuccessCallback?: () => void
  oneTapCallback?: () => void
  onPressIn?: () => void
  onPressOut?: () => void
  style?: StyleProp<ViewStyle>
  /** The picture. */
  children: ReactNode
}

/** The star or the vote that appears for a moment where the user has tapped. */
type Sign = { x: number; y: number; visibility: Animated.Value }

/** A picture that gets a star or a vote by a double tap. A double tap never takes one back. */
export function VotingDoubleTap({ photo, showVote, toggleVoteSuccessCallback, children, ...touchable }: Props) {
  const [sign, setSign] = useState<Sign | null>(null)

  const showSign = (x: number, y: number) => {
    const visibility = new Animated.Value(1)
    setSign({ x, y, visibility })
    Animated.sequence([
      Animated.spring(visibility, { toValue: 2, tension: 100, friction: 15, useNativeDriver: nativeDriver }),
      Animated.timing(visibility, { toValue: 1, duration: 200, useNativeDriver: nativeDriver }),
    ]).start(() => setSign(null))
  }

  const give = async ({ nativeEvent: { locationX, locationY } }: GestureResponderEvent) => {
    if (!isLoggedIn() || isLoggedInUser(photo.userId) || sign) return
    const { hasLiked, hasVoted } = footerOf(photo)
    if (showVote ? hasVoted : hasLiked) return
    if (!showVote) {
      setLiked(photo, true)
      return showSign(locationX, locationY)
    }
    try {
      if (!(await setVoted(photo, true, false))) return
      showSign(locationX, locationY)
      toggleVoteSuccessCallback?.()
    } catch (failure) {
      showVoteRefusal(failure)
    }
  }

  return (
    <DoubleTapTouchable {...touchable} onDoubleTap={give}>
      {children}
      {sign && <GivenSign {...sign} isVote={showVote} />}
    </DoubleTapTouchable>
  )
}

function GivenSign({ x, y, visibility, isVote }: Sign & { isVote?: boolean }) {
  const size = isVote ? VOTE_SIZE : STAR_SIZE
  const look = {
    left: x - size / 2,
    top: y - size / 2,
    width: size,
    height: size,
    opacity: visibility.interpolate(starStyleOpacityParams),
    transform: [{ scale: visibility.interpolate(starStyleTransformParams) }],
  }
  return (
    <Animated.View style={[styles.sign, look]}>
      {isVote ? (
        <VoteSign />
      ) : (
        <RemoteImage source={starColor} resizeMode="contain" style={{ width: size, height: size }} />
      )}
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  sign: { position: 'absolute', zIndex: 10, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
})
