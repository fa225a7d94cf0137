import { memo } from 'react'
import { Text } from 'react-native'
import { ImageRounded } from '@/components/ImageRounded'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { Gradient } from '@/platform/Gradient'
import { RemoteImage } from '@/platform/RemoteImage'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet, scale } from '@/theme/scale'
import { scoreTypeOf } from '../rankings/scoreTypes'
import type { BestOfRankingEntry } from '../records'

interface Props {
  user: BestOfRankingEntry
  onPress: (id: number) => void
}

/** A user's picture, with a ring in the colours of the score in which the user is among the best. */
export const SocialRankingPicture = memo(({ user, onPress }: Props) => {
  const { id, social, username, pictureUrl } = user
  const { title, ring, icon } = scoreTypeOf(social)
  return (
    <TouchableOpacityDebounced
      accessibilityLabel={`${username}, ${title}`}
      style={styles.user}
      onPress={() => onPress(id)}
    >
      <Gradient colors={ring} start={{ x: 0.5, y: 1 }} end={{ x: 0.5, y: 0 }} style={styles.ring}>
        <ImageRounded uri={pictureUrl} size={scale(70)} style={styles.picture} />
      </Gradient>
      {icon && <RemoteImage source={icon} style={styles.icon} />}
      <Text numberOfLines={1} style={[FontStyle.text_regular_12, styles.name]}>
        {username}
      </Text>
    </TouchableOpacityDebounced>
  )
})

const styles = ScaledSheet.create({
  user: { width: '78@s', alignItems: 'center' },
  ring: { width: '74@s', height: '74@s', borderRadius: '37@s', alignItems: 'center', justifyContent: 'center' },
  picture: { borderWidth: '4@s', borderColor: Colors.white },
  icon: { position: 'absolute', top: 0, left: 0, width: '25@s', height: '25@s', borderRadius: '12.5@s' },
  name: { maxWidth: '100%', marginTop: '5@s', color: Colors.gray2 },
})
