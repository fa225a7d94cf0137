import type { ReactNode } from 'react'
import { type StyleProp, Text, type TextStyle, View } from 'react-native'
import { Colors } from '@/theme/Colors'
import { ScaledSheet } from '@/theme/scale'

interface Props {
  title?: string
  style: StyleProp<TextStyle>
  maxLines: number
  votes: ReactNode
  likes: ReactNode
}

/** The lower line of a card: its title, and at the other end the counters, one above the other where it is narrow. */
export const CardTitle = ({ title, style, maxLines, votes, likes }: Props) => (
  <View style={styles.row}>
    <Text numberOfLines={maxLines} style={[style, styles.title]}>
      {title}
    </Text>
    {(votes || likes) && (
      <View style={votes && likes ? styles.both : styles.one}>
        {votes && <View style={styles.count}>{votes}</View>}
        {likes && <View style={styles.count}>{likes}</View>}
      </View>
    )}
  </View>
)

const styles = ScaledSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'flex-end' },
  title: { flex: 1, color: Colors.white },
  // A fifth of the row for each, or what a large number needs.
  one: { minWidth: '20%' },
  both: { width: '44%', flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end' },
  count: { minWidth: '45%', paddingLeft: '5@s' },
})
