import { type StyleProp, Text, type TextStyle, View } from 'react-native'
import { Colors } from '@/theme/Colors'
import { ScaledSheet } from '@/theme/scale'
import { CardCount } from './CardCount'
import { type CampaignCardProps, isBeforeStart, isInPhases } from './cardProps'

interface Props {
  card: CampaignCardProps
  style: StyleProp<TextStyle>
  maxLines?: number
}

/**
 * The lower line of a card: its title, and at the other end the counters, one above the other where it is narrow. While a
 * countdown runs there are none.
 */
export function CardTitle({ card, style, maxLines = 3 }: Props) {
  const { title, votesCount, likesCount } = card
  const isCounting = isBeforeStart(card) || isInPhases(card)
  const hasVotes = votesCount != null && !isCounting
  const hasLikes = likesCount != null && !isCounting
  return (
    <View style={styles.row}>
      <Text numberOfLines={maxLines} style={[style, styles.title]}>
        {title}
      </Text>
      {(hasVotes || hasLikes) && (
        <View style={hasVotes && hasLikes ? styles.both : styles.one}>
          {hasVotes && <CardCount glyph="vote" value={votesCount} />}
          {hasLikes && <CardCount glyph="star1" value={likesCount} />}
        </View>
      )}
    </View>
  )
}

const styles = ScaledSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'flex-end' },
  title: { flex: 1, color: Colors.white },
  // A fifth of the row for each, or what a large number needs.
  one: { minWidth: '20%' },
  both: { width: '44%', flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end' },
})
