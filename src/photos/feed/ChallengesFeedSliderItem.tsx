import { memo } from 'react'
import { Text, View } from 'react-native'
import type { PagedItems } from '@/api/PagedItems'
import facebook from '@/assets/ic_facebook.webp'
import instagram from '@/assets/ic_instagram.webp'
import logo from '@/assets/logo_quelvor_small.webp'
import tiktok from '@/assets/TikTok.webp'
import { ImagePH } from '@/components/ImagePH'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { Router } from '@/navigation/Router'
import { RemoteImage } from '@/platform/RemoteImage'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { Icon } from '@/theme/Icon'
import { ScaledSheet, scale } from '@/theme/scale'
import type { ChallengeSliderItem } from '../records'

interface Props {
  item: ChallengeSliderItem
  index: number
  paginator: PagedItems<ChallengeSliderItem>
}

function logoOf({ isFacebook, isInstagram, isTiktok }: ChallengeSliderItem) {
  if (isFacebook) return facebook
  if (isInstagram) return instagram
  return isTiktok ? tiktok : logo
}

/** A challenge. Its icon is a clock until the vote begins, then the logo of its social network. */
export const ChallengesFeedSliderItem = memo(({ item, index, paginator }: Props) => (
  <TouchableOpacityDebounced
    style={styles.item}
    onPress={() => Router.push('challengesFeed', { selectedIndex: index, paginator })}
  >
    <ImagePH source={{ uri: item.picture }} style={styles.picture} />
    <View style={styles.badge}>
      {item.challengeStep === 'STEP_3_VOTE_RANDOM_PHOTO' ? (
        <RemoteImage source={logoOf(item)} style={styles.logo} />
      ) : (
        <Icon name="time-left" size={scale(11)} color={Colors.white} />
      )}
    </View>
    <Text numberOfLines={1} style={[FontStyle.text_book_11, styles.title]}>
      {item.title}
    </Text>
  </TouchableOpacityDebounced>
))

const styles = ScaledSheet.create({
  item: { width: '84@s' },
  picture: { width: '84@s', height: '56@s', borderRadius: '6@s' },
  badge: {
    position: 'absolute',
    top: '4@s',
    left: '4@s',
    width: '18@s',
    height: '18@s',
    borderRadius: '9@s',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.blue,
  },
  logo: { width: '18@s', height: '18@s', borderRadius: '9@s' },
  title: { marginTop: '4@s', textAlign: 'center', color: Colors.gray1 },
})
