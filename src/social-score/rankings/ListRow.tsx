/*
 * Draws one row of a ranking, which opens the user's profile when pressed. The place is worked out
 * from the row's index and not read from the record, so the users must arrive in the order of the
 * ranking.
 */
import { memo } from 'react'
import { Text, View } from 'react-native'
import { ImageRounded } from '@/components/ImageRounded'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { Strings } from '@/core/Strings'
import { goToOtherProfile } from '@/navigation/openers'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet, scale } from '@/theme/scale'
import type { RankingUserRecord } from '../records'

interface Props {
  /** The user's place in the ranking, from 0. */
  index: number
  /** The border colour of the first three pictures. */
  color: string
  user: RankingUserRecord
}

/**
 * `memo` skips a row whose props are all unchanged, which spares the earlier rows when a long list
 * grows.
 */
export const ListRow = memo(({ index, color, user }: Props) => {
  const { id, pictureUrl, username, name, score } = user
  // Indexes 0 to 2 are the places 1 to 3. Index 3, the fourth place, is the first with the thin
  // gray border.
  const border = index < 3 ? { borderWidth: 2, borderColor: color } : { borderWidth: 1, borderColor: Colors.gray6 }
  return (
    <TouchableOpacityDebounced style={styles.row} onPress={() => goToOtherProfile(id)}>
      <Text style={[FontStyle.text_medium_14, styles.place]}>{index + 1}</Text>
      <ImageRounded uri={pictureUrl} size={scale(36)} style={border} />
      <View style={styles.names}>
        <Text numberOfLines={1} style={FontStyle.text_medium_14}>
          {username}
        </Text>
        <Text numberOfLines={1} style={[FontStyle.text_regular_12, styles.gray]}>
          {name}
        </Text>
      </View>
      <Text style={[FontStyle.text_regular_13, styles.gray]}>
        {`${score}\u00a0${score === 1 ? Strings.label_point_lower : Strings.label_points_lower}`}
      </Text>
    </TouchableOpacityDebounced>
  )
})

/**
 * `names` takes the width that is left, so long names are cut and the score stays visible.
 */
const styles = ScaledSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: '56@s', paddingHorizontal: '16@s', gap: '10@s' },
  place: { minWidth: '22@s', textAlign: 'center', color: Colors.gray2 },
  names: { flex: 1 },
  gray: { color: Colors.gray2 },
})
