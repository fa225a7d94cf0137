/*
 * Shows a caption and, below it, a gradient bar with the user's place, picture, name and score.
 * The bar has the height, side padding, gap and picture size of a `ListRow`, so a change to one of
 * them belongs in both places.
 */
import { Text, View } from 'react-native'
import { ImageRounded } from '@/components/ImageRounded'
import { Strings } from '@/core/Strings'
import { Gradient } from '@/platform/Gradient'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet, scale } from '@/theme/scale'
import type { RankingInfoRecord } from '../records'

/**
 * The types are picked from the record, so the caller can spread a whole `RankingInfoRecord` into
 * the props. An empty `position` leaves the place blank, while the score is always printed: 1
 * takes the singular word, 0 the plural.
 */
interface Props extends Pick<RankingInfoRecord, 'position' | 'score' | 'picture' | 'username'> {
  /** The gradient's colours, from bottom to top. */
  colors: string[]
}

/** The user's own place in a ranking. */
export const RankingListConnectedBanner = ({ colors, position, score, picture, username }: Props) => (
  <>
    <Text style={[FontStyle.text_regular_13, styles.caption]}>{Strings.label_ranking_your_position}</Text>
    <Gradient colors={colors} start={{ x: 0.5, y: 1 }} end={{ x: 0.5, y: 0 }} style={styles.bar}>
      <Text style={[FontStyle.text_medium_16, styles.white]}>{position}</Text>
      <ImageRounded uri={picture} size={scale(36)} style={styles.picture} />
      <View style={styles.names}>
        <Text style={[FontStyle.text_regular_12, styles.white]}>{Strings.label_ranking_personal}</Text>
        <Text numberOfLines={1} style={[FontStyle.text_medium_14, styles.white]}>
          {username}
        </Text>
      </View>
      <Text
        style={[FontStyle.text_medium_14, styles.white]}
      >{`${score}\u00a0${score === 1 ? Strings.label_point_lower : Strings.label_points_lower}`}</Text>
    </Gradient>
  </>
)

const styles = ScaledSheet.create({
  caption: { marginLeft: '16@s', marginBottom: '8@s', color: Colors.gray2 },
  bar: { flexDirection: 'row', alignItems: 'center', height: '56@s', paddingHorizontal: '16@s', gap: '10@s' },
  white: { color: Colors.white },
  picture: { borderWidth: 1, borderColor: Colors.white },
  names: { flex: 1 },
})
