/*
 * Shows four figures of a profile side by side, three of which lead to detail screens. Each figure
 * is a Stat, which can be pressed only if it gets a handler. The handlers pass on the figures that
 * are already loaded, together with the user's id, whose absence marks the own profile throughout.
 */
import type { ReactNode } from 'react'
import { type ImageSourcePropType, Text, View } from 'react-native'
import follower from '@/assets/follower.webp'
import status from '@/assets/status.webp'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { Strings } from '@/core/Strings'
import { Router } from '@/navigation/Router'
import { RemoteImage } from '@/platform/RemoteImage'
import { computeUserQualityIcon } from '@/profiles/qualityMedal'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { Icon } from '@/theme/Icon'
import { ScaledSheet, scale } from '@/theme/scale'
import { UserProfileStyle as looks } from '@/theme/sheets/UserProfileStyle'
import { QualityValue } from '../QualityValue'
import type { UserProfileRecord } from '../records'

interface Props {
  profile: UserProfileRecord
  /** The displayed name. It may be newer than the one in `profile`. */
  name: string
  /** Absent for the user's own profile. */
  userId?: number
  /**
   * Takes away the handlers of the stars and the quality. The friends can still be opened.
   */
  isPrivate: boolean
}

interface StatProps {
  label: string
  /**
   * A string is wrapped in a Text, anything else is rendered as it is. A number must therefore be
   * converted first, because React Native can't render bare text outside a Text.
   */
  value: ReactNode
  icon: ReactNode
  /**
   * Without it the figure is disabled, as the votes are.
   */
  onPress?: () => void
}

const Stat = ({ label, value, icon, onPress }: StatProps) => (
  <TouchableOpacityDebounced disabled={!onPress} style={looks.summaryItem} onPress={onPress}>
    <View style={looks.summaryItemTitleContainer}>
      {typeof value === 'string' ? <Text style={FontStyle.text_medium_17}>{value}</Text> : value}
      {icon}
    </View>
    <Text numberOfLines={1} style={[FontStyle.text_regular_10, looks.summaryItemSubtitle]}>
      {label.toUpperCase()}
    </Text>
  </TouchableOpacityDebounced>
)

/**
 * The cast only satisfies the type checker; nothing is converted at run time.
 */
const picture = (source: ImageSourcePropType) => (
  <RemoteImage source={source as number} resizeMode="contain" style={styles.icon} />
)

/** A user's stars, votes, quality and friends. All except the votes open a list. */
export function ProfileStats({ profile, name, userId, isPrivate }: Props) {
  // The defaults replace undefined fields, not null ones. A count of 12 with the weight "k"
  // becomes "12k", and a profile without both fields shows "0".
  const { like_count = 0, like_weight = '', votes_count = 0, votes_weight = '', quality = '' } = profile
  const { followers_count = 0, followed_count = 0 } = profile
  const stars = `${like_count}${like_weight}`

  // Runs during rendering and returns the handler instead of navigating. For a private profile it
  // returns undefined, which is what disables the Stat. The header data is the text of the figure,
  // so the next screen can repeat it without a request.
  const open = (detailType: 'stars' | 'quality', title: string, headerData: string) =>
    isPrivate
      ? undefined
      : () =>
          Router.push('profileCampaignsDetail', {
            detailType,
            title,
            headerData,
            userId,
            ownProfile: userId === undefined,
            username: name,
          })

  // Needs no wrapper like `open`, because it doesn't depend on privacy. It passes both counts,
  // although only the followers are shown here.
  const openFollowers = () =>
    Router.push('profileFollowDetail', {
      title: Strings.label_friends,
      detailType: 'followers',
      userId,
      followersCount: followers_count,
      followedCount: followed_count,
    })

  return (
    <View style={looks.summaryContainer}>
      <Stat
        label={Strings.label_stars}
        value={stars}
        icon={picture(status)}
        onPress={open('stars', Strings.label_received_stars_sum, stars)}
      />
      <Stat
        label={Strings.label_votes}
        value={`${votes_count}${votes_weight}`}
        icon={<Icon name="vote" size={scale(15)} color={Colors.quelvorStart} style={styles.glyph} />}
      />
      <Stat
        label={Strings.label_quality}
        value={<QualityValue value={quality} />}
        icon={picture(computeUserQualityIcon(quality))}
        onPress={open('quality', Strings.label_quality, String(quality))}
      />
      <Stat
        label={Strings.label_friends}
        value={String(followers_count)}
        icon={picture(follower)}
        onPress={openFollowers}
      />
    </View>
  )
}

const styles = ScaledSheet.create({
  icon: { width: '16@s', height: '16@s', marginLeft: '4@s' },
  glyph: { marginLeft: '4@s' },
})
