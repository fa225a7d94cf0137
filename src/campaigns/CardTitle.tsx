import type { ReactNode } from 'react'
import { type StyleProp, Text, type TextStyle, View } from 'react-native'
import { Colors } from '@/theme/Colors'
import { ScaledSheet } from '@/theme/scale'

interface Props {
  title?: string
  style: StyleProp<TextStyle>
  votes: ReactNode
  likes: ReactNode
}

/** The lower line of a card: its title, and at the other end the counters. */
export const CardTitle = ({ title, style, votes, likes }: Props) => (
  <View style={styles.row}>
    <View style={[styles.title, { flex: votes && likes ? 0.6 : 0.8 }]}>
      <Text style={[style, styles.white]}>{title}</Text>
    </View>
    {votes && <View style={styles.count}>{votes}</View>}
    {likes && <View style={styles.count}>{likes}</View>}
  </View>
)

const styles = ScaledSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'flex-end' },
  title: { top: '2@s' },
  white: { color: Colors.white },
  count: { flex: 0.2 },
})
