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

/** The lower line of a card: its title, and at the other end the counters. */
export const CardTitle = ({ title, style, maxLines, votes, likes }: Props) => (
  <View style={styles.row}>
    <Text numberOfLines={maxLines} style={[style, styles.title]}>
      {title}
    </Text>
    {votes && <View style={styles.count}>{votes}</View>}
    {likes && <View style={styles.count}>{likes}</View>}
  </View>
)

const styles = ScaledSheet.create({
  // A counter that leaves the title less than half of the row goes below it.
  row: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'flex-end',
    alignContent: 'flex-end',
    justifyContent: 'flex-end',
  },
  title: { flexGrow: 1, flexShrink: 1, flexBasis: '50%', color: Colors.white },
  // A fifth of the row, or what a large number needs.
  count: { minWidth: '20%', marginLeft: '5@s' },
})
