/*
 * Puts a weekly and a monthly tab above a date filter. It keeps no state: the parent owns the
 * selected tab and learns of a change through `changeFilter`, while the steps and the chosen
 * period come straight from `DateFilter`.
 */
import { View } from 'react-native'
import { type TabValue, TabView } from '@/components/TabView'
import { MONTHLY_MODE, WEEKLY_MODE } from '@/core/AppConstants'
import { Strings } from '@/core/Strings'
import { ScaledSheet } from '@/theme/scale'
import { FilterHeight } from '@/theme/sizes'
import { DateFilter } from './DateFilter'
import type { PerformancePeriod } from './PerformancesService'

interface Props {
  /** 0 for weeks, 1 for months. */
  selectedFilter: number
  changeFilter: (selectedFilter: TabValue) => void
  onStep: () => void
  callback: (period: PerformancePeriod) => void
  maxStepsNumber: number | null
}

/**
 * The order matters, because a tab's index is the value of `selectedFilter`. Index 0 gives the
 * weekly mode and every other value the monthly one.
 */
const tabs = [{ title: Strings.label_weekly }, { title: Strings.label_monthly }]

/** Lets the user choose a week or a month. */
export const PerformancesFilters = ({ selectedFilter, changeFilter, onStep, callback, maxStepsNumber }: Props) => (
  <View>
    <View style={styles.tabs}>
      <TabView tabs={tabs} index={selectedFilter} callback={changeFilter} />
    </View>
    <DateFilter
      key={selectedFilter} // each tab begins with the current period
      mode={selectedFilter === 0 ? WEEKLY_MODE : MONTHLY_MODE}
      onStep={onStep}
      callback={callback}
      maxStepsNumber={maxStepsNumber}
    />
  </View>
)

const styles = ScaledSheet.create({ tabs: { height: FilterHeight } })
