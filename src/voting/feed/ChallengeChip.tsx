import { memo } from 'react'
import { Animated, Text, View } from 'react-native'
import { isInFutureUTC } from '@/campaigns/isInFuture'
import { ImagePH } from '@/components/ImagePH'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { Router } from '@/navigation/Router'
import type { ChallengeSliderItem } from '@/photos/records'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { Icon } from '@/theme/Icon'
import { ScaledSheet, scale, WindowWidth } from '@/theme/scale'
import { overPicture } from '../overPicture'

interface Props {
  item: ChallengeSliderItem
  index: number
  /** The feed's scroll position in pages: 1.5 is halfway between the second and the third page. */
  position: Animated.Value
  isShown: boolean
}

const WIDTH = scale(230)

/** The title of a challenge, with a link to it. It moves and fades out with its page. */
export const ChallengeChip = memo(({ item, index, position, isShown }: Props) => {
  const { id, picture, title, canParticipate, openAt } = item
  const beside = [index - 1, index, index + 1]
  const look = {
    opacity: position.interpolate({ inputRange: beside, outputRange: [0, 1, 0], extrapolate: 'clamp' }),
    transform: [{ translateX: position.interpolate({ inputRange: beside, outputRange: [WIDTH, 0, -WIDTH] }) }],
  }
  return (
    <Animated.View style={[styles.place, look]} pointerEvents={isShown ? 'auto' : 'none'} aria-hidden={!isShown}>
      <TouchableOpacityDebounced style={styles.chip} onPress={() => Router.push('campaignDetails', { id })}>
        <ImagePH source={{ uri: picture }} style={styles.picture} />
        <Text numberOfLines={1} style={[FontStyle.text_medium_14_l18, overPicture, styles.title]}>
          {title}
        </Text>
        {canParticipate && isInFutureUTC(openAt) && (
          <View style={styles.mark}>
            <Icon name="photo" size={scale(15)} color={Colors.white} />
          </View>
        )}
      </TouchableOpacityDebounced>
    </Animated.View>
  )
})

const styles = ScaledSheet.create({
  // A dark layer below the white one makes the title readable on bright pictures.
  place: {
    position: 'absolute',
    left: (WindowWidth - WIDTH) / 2,
    width: WIDTH,
    borderRadius: '5@s',
    backgroundColor: Colors.totalBlack_o1,
  },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: '6@s',
    height: '30@s',
    paddingHorizontal: '3@s',
    borderRadius: '5@s',
    backgroundColor: Colors.white_o5,
  },
  picture: { width: '35@s', height: '24@s', borderRadius: '3@s' },
  title: { flex: 1, textAlign: 'center' },
  mark: {
    width: '27@s',
    height: '24@s',
    borderRadius: '3@s',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.blue,
  },
})
