import heartEmpty from '@/assets/heart-empty.webp'
import heartFill from '@/assets/heart-fill.webp'
import { analyticsLogEvent } from '@/core/analytics'
import { Strings } from '@/core/Strings'
import { MarkButton } from '@/photos/MarkButton'
import { RemoteImage } from '@/platform/RemoteImage'
import { requireSignIn } from '@/session/requireSignIn'
import { ScaledSheet } from '@/theme/scale'

interface Props {
  hasLiked: boolean
  onPressLike: () => void
  /** Hides the button. */
  isBannedFromDiscussions?: boolean
  /** Smaller, for comments. */
  littleHeart?: boolean
}

/** The heart to like a post or a comment. */
export function PostLikeButton({ hasLiked, onPressLike, isBannedFromDiscussions, littleHeart }: Props) {
  if (isBannedFromDiscussions) return null
  const press = () =>
    requireSignIn(() => {
      analyticsLogEvent('post_heart_pressed')
      onPressLike()
    })
  return (
    <MarkButton
      label={Strings.label_like}
      isOn={hasLiked}
      style={littleHeart ? styles.littleButton : styles.button}
      onPress={press}
    >
      <RemoteImage source={hasLiked ? heartFill : heartEmpty} style={littleHeart ? styles.littleHeart : styles.heart} />
    </MarkButton>
  )
}

const styles = ScaledSheet.create({
  // Aligns the heart with the text above it.
  button: { width: '40@s', height: '40@s', marginLeft: '-10@s' },
  heart: { width: '20@s', height: '20@s' },
  // Large enough for a finger, but takes only the space of the heart.
  littleButton: { width: '33@s', height: '33@s', margin: '-10@s' },
  littleHeart: { width: '13@s', height: '13@s' },
})
