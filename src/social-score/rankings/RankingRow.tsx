/*
 * Draws one kind of score as a heading, a subtitle and a podium. The users must come sorted from
 * the first place down, because a place is only an index plus one. There is no state here: a press
 * on the heading hands the kind to the parent, and a press on a user opens the profile.
 */
import { Text, View } from 'react-native'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { goToOtherProfile } from '@/navigation/openers'
import { RemoteImage } from '@/platform/RemoteImage'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { Icon } from '@/theme/Icon'
import { ScaledSheet, scale } from '@/theme/scale'
import type { RankingUserRecord } from '../records'
import { BadgeRoundedPicture } from './BadgeRoundedPicture'
import { type ScoreKey, scoreTypes } from './scoreTypes'

interface Props {
  /**
   * A key and not just any string, as it is looked up directly in `scoreTypes`.
   */
  type: ScoreKey
  users?: RankingUserRecord[]
  /**
   * `TopRanking` passes false for its last section, so the line only separates sections.
   */
  hasBorder: boolean
  onShowAllPress: (type: ScoreKey) => void
}

/** The places from left to right: the first is in the middle. */
const PLACES = [2, 1, 3]

/** A podium with the three best users in one kind of score. */
export function RankingRow({ type, users, hasBorder, onShowAllPress }: Props) {
  const { title, subtitle, color, icon } = scoreTypes[type]
  // Without users the heading is left out as well.
  if (!users?.length) return null
  return (
    <View style={[styles.section, hasBorder && styles.border]}>
      <TouchableOpacityDebounced accessibilityLabel={title} style={styles.heading} onPress={() => onShowAllPress(type)}>
        <RemoteImage source={icon} style={styles.icon} />
        <Text style={[FontStyle.text_medium_16, styles.title, { color }]}>{title.toUpperCase()}</Text>
        <Icon name="forward" size={scale(16)} color={Colors.gray2} />
      </TouchableOpacityDebounced>
      <Text style={[FontStyle.text_regular_13, styles.subtitle]}>{subtitle}</Text>
      <View style={styles.podium}>
        {PLACES.map((place) => {
          // Place 2 reads `users[1]`, then place 1 reads `users[0]` and place 3 `users[2]`; a
          // fourth user isn't read. A place without a user draws nothing, so a single user stands
          // alone in the middle.
          const user = users[place - 1]
          return user && <Best key={place} place={place} user={user} color={color} />
        })}
      </View>
    </View>
  )
}

/**
 * For the second and third place `size` is undefined, which gives them the smaller default of
 * `BadgeRoundedPicture`.
 */
const Best = ({ place, user, color }: { place: number; user: RankingUserRecord; color: string }) => (
  <TouchableOpacityDebounced
    accessibilityLabel={`${place}. ${user.username}, ${user.score}`}
    style={styles.place}
    onPress={() => goToOtherProfile(user.id)}
  >
    <BadgeRoundedPicture
      picture={user.pictureUrl}
      size={place === 1 ? scale(80) : undefined}
      badgeText={String(place)}
      badgeColor={color}
    />
    <Text style={[FontStyle.text_medium_14, styles.score]}>{user.score}</Text>
    <Text numberOfLines={1} style={[FontStyle.text_regular_12, styles.name]}>
      {user.username}
    </Text>
  </TouchableOpacityDebounced>
)

/**
 * `podium` aligns the places at the bottom, so the larger picture of the first rises above the
 * others. Equal `flex` keeps the places equally wide, however long a name is.
 */
const styles = ScaledSheet.create({
  section: { paddingHorizontal: '16@s', paddingVertical: '20@s' },
  border: { borderBottomWidth: 1, borderBottomColor: Colors.gray6 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: '10@s' },
  icon: { width: '30@s', height: '30@s', borderRadius: '15@s' },
  title: { flex: 1 },
  subtitle: { marginTop: '8@s', color: Colors.gray2 },
  podium: { flexDirection: 'row', alignItems: 'flex-end', marginTop: '16@s' },
  place: { flex: 1, alignItems: 'center', paddingHorizontal: '4@s' },
  score: { marginTop: '8@s' },
  name: { maxWidth: '100%', marginTop: '2@s', color: Colors.gray2 },
})
