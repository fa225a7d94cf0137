/*
 * Deals the boxes into two columns by index, so five boxes give 0, 2 and 4 on the left and 1 and 3
 * on the right. The spinner takes the grid's place only while loading with nothing to show; during
 * a reload the boxes stay, and `loading` is handed on to each.
 */
import { View } from 'react-native'
import { Colors } from '@/theme/Colors'
import { Spinner } from '@/theme/Spinner'
import { ScaledSheet } from '@/theme/scale'
import type { PerformanceBoxRecord } from '../records'
import { PerformancesBox } from './PerformancesBox'

interface Props {
  loading: boolean
  /**
   * When loading has ended, an empty array gives an empty grid.
   */
  data: PerformanceBoxRecord[]
}

/** Two columns, filled from left to right. */
export const PerformancesBoxes = ({ loading, data }: Props) =>
  loading && !data.length ? (
    <Spinner color={Colors.gray2} style={styles.spinner} />
  ) : (
    <View style={styles.grid}>
      {[0, 1].map((column) => (
        <View key={column} style={styles.column}>
          {data.map((box, index) =>
            // biome-ignore lint/suspicious/noArrayIndexKey: the boxes have no ids
            index % 2 === column ? <PerformancesBox key={index} data={box} loading={loading} /> : null,
          )}
        </View>
      ))}
    </View>
  )

const styles = ScaledSheet.create({
  spinner: { paddingTop: '40@s' },
  grid: {
    flexDirection: 'row',
    gap: '8@s',
    flexGrow: 1,
    paddingHorizontal: '16@s',
    paddingTop: '8@s',
    backgroundColor: Colors.gray8,
  },
  column: { flex: 1 },
})
