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
  /** Then there is no heart. */
  isBannedFromDiscussions?: boolean
  /** For comments. */
  littleHeart?: boolean
}

/** The viewer's own like of a post or a comment. */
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
  // Its heart is in line with the text above it.
  button: { width: '40@s', height: '40@s', marginLeft: '-10@s' },
  heart: { width: '20@s', height: '20@s' },
  // As large as a finger, and no more room than the heart takes.
  littleButton: { width: '33@s', height: '33@s', margin: '-10@s' },
  littleHeart: { width: '13@s', height: '13@s' },
})
