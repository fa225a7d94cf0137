import { Fragment, type ReactNode } from 'react'
import { Text, View } from 'react-native'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet } from '@/theme/scale'

export interface StatEntry {
  value: number | string
  label: string
  /** Beside the value. */
  icon?: ReactNode
}

const StatItem = ({ value, label, icon }: StatEntry) => (
  <View style={styles.item}>
    <View style={styles.value}>
      <Text style={[FontStyle.text_book_16, !icon && styles.alone]}>{value}</Text>
      {icon}
    </View>
    <Text numberOfLines={1} style={[FontStyle.text_regular_10, styles.label]}>
      {label.toUpperCase()}
    </Text>
  </View>
)

export const StatsRow = ({ stats }: { stats: StatEntry[] }) => (
  <View style={styles.row}>
    {stats.map((entry, index) => (
      <Fragment key={entry.label}>
        {index > 0 && <View style={styles.separator} />}
        <StatItem {...entry} />
      </Fragment>
    ))}
  </View>
)

const styles = ScaledSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  item: { flex: 1, justifyContent: 'center' },
  value: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  alone: { marginBottom: 2 },
  label: { color: Colors.gray2, textAlign: 'center' },
  separator: { width: '1@s', height: '60%', backgroundColor: Colors.gray7 },
})
