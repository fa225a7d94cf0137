import { useState } from 'react'
import { Text, View } from 'react-native'
import facebookBoost from '@/assets/FB_2x.webp'
import instagramBoost from '@/assets/IG_2x.webp'
import { ImagePH } from '@/components/ImagePH'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { RemoteImage } from '@/platform/RemoteImage'
import { elevation } from '@/theme/elevation'
import { FontStyle } from '@/theme/FontStyle'
import { scale } from '@/theme/scale'
import { PhotoBadgesStyle as styles } from '@/theme/sheets/PhotoBadgesStyle'
import type { PhotoRecord } from './records'

interface Props {
  photo: Pick<PhotoRecord, 'badges' | 'hasSocialBonus'>
  /** Width and height of a badge. */
  size: number
  /** Also shows the social bonus, if the photo has it. */
  showBoost?: boolean
  /** The bonus comes from Facebook, not from Instagram. */
  facebook?: boolean
  /** A press shows the titles of the badges. */
  showInfo?: boolean
}

/** The badges that a photo has won, in the picture's top right corner. */
export function PhotoBadges({ photo, size, showBoost, facebook, showInfo }: Props) {
  const [isOpen, setIsOpen] = useState(false)
  const badges = photo.badges ?? []
  const hasBoost = showBoost && photo.hasSocialBonus
  if (!badges.length && !hasBoost) return null
  const names = badges.map(({ title }) => title).join(', ')
  const pictures = badges.map(({ title, picture }) => (
    <ImagePH key={title} source={{ uri: picture }} resizeMode="contain" style={{ width: size, height: size }} />
  ))
  return (
    <View style={styles.badgesContainer} pointerEvents={showInfo ? 'box-none' : 'none'}>
      {hasBoost && (
        <RemoteImage
          source={facebook ? facebookBoost : instagramBoost}
          resizeMode="contain"
          style={styles.icon2x}
          accessibilityLabel={facebook ? 'Facebook' : 'Instagram'}
        />
      )}
      {badges.length > 0 &&
        (showInfo ? (
          <TouchableOpacityDebounced
            accessibilityLabel={names}
            hitSlop={15}
            style={styles.badges}
            onPress={() => setIsOpen(!isOpen)}
          >
            {pictures}
          </TouchableOpacityDebounced>
        ) : (
          <View accessibilityLabel={names} style={styles.badges}>
            {pictures}
          </View>
        ))}
      {isOpen && (
        <View style={[styles.badgesInfoContainer, elevation(5), { top: size + scale(5) }]}>
          {badges.map(({ title, color }) => (
            <Text key={title} numberOfLines={1} style={[FontStyle.text_medium_12, styles.innerBadgeInfo, { color }]}>
              {title}
            </Text>
          ))}
        </View>
      )}
    </View>
  )
}
