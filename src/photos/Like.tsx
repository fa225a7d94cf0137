import type { ComponentProps } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import starColor from '@/assets/star-color.webp'
import starGrey from '@/assets/star-grey.webp'
import { Strings } from '@/core/Strings'
import { RemoteImage } from '@/platform/RemoteImage'
import { requireSignIn } from '@/session/requireSignIn'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { Icon } from '@/theme/Icon'
import { scale } from '@/theme/scale'
import { PhotoCardStyle } from '@/theme/sheets/PhotoCardStyle'
import { setLiked } from './likesAndVotes'
import { MarkButton } from './MarkButton'
import type { PhotoFooterRecord, PhotoRecord } from './records'

interface Props {
  photo: PhotoRecord
  footer: Pick<PhotoFooterRecord, 'hasLiked'>
  /** For use on top of pictures: the star is white until the viewer gives it. */
  hasShadow?: boolean
  /** Replaces the grey star. */
  source?: ComponentProps<typeof RemoteImage>['source']
  style?: StyleProp<ViewStyle>
}

/** The button to give a photo a star, or to take it back. */
export const Like = ({ photo, footer: { hasLiked }, hasShadow, source = starGrey, style }: Props) => (
  <MarkButton
    label={Strings.label_stars}
    isOn={!!hasLiked}
    debounceTime={0}
    style={style}
    onPress={() => requireSignIn(() => setLiked(photo, !hasLiked))}
  >
    {hasShadow && !hasLiked ? (
      <Icon name="star1" size={scale(25)} color={Colors.white} style={FontStyle.text_shadow} />
    ) : (
      <RemoteImage
        source={hasLiked ? starColor : source}
        resizeMode="contain"
        style={PhotoCardStyle.starIconNotLiked}
      />
    )}
  </MarkButton>
)
