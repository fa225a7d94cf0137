import { useState } from 'react'
import { ScrollView } from 'react-native'
import { LoadFailed } from '@/components/LoadFailed'
import type { TabValue } from '@/components/TabView'
import { GLOBAL_SESSION, useGlobals } from '@/core/GlobalState'
import { Latest } from '@/core/Latest'
import { useInstance } from '@/core/Model'
import { showRefusal, whileHere } from '@/navigation/message'
import { UserDataStorage } from '@/session/UserDataStorage'
import { Colors } from '@/theme/Colors'
import { ScaledSheet } from '@/theme/scale'
import type { PerformanceBoxRecord } from '../records'
import { DaysBanner } from './DaysBanner'
import { PerformancesBoxes } from './PerformancesBoxes'
import { PerformancesFilters } from './PerformancesFilters'
import { type PerformancePeriod, PerformancesService } from './PerformancesService'

interface Props {
  /** 0 for weeks, 1 for months. */
  selectedFilter?: 0 | 1
}

const stickyFilters = [1]

/** Shows the user's achievements in a week or a month. */
export function Performances({ selectedFilter: firstFilter = 0 }: Props) {
  const loginStreak = useGlobals((get) => get(GLOBAL_SESSION)?.loginStreak)
  const [selectedFilter, setSelectedFilter] = useState<number>(firstFilter)
  const [loading, setLoading] = useState(true)
  /** The period shown, if it couldn't be loaded. */
  const [failed, setFailed] = useState<PerformancePeriod | null>(null)
  const [boxes, setBoxes] = useState<PerformanceBoxRecord[]>([])
  /** The number of earlier weeks or months. */
  const [maxStepsNumber, setMaxStepsNumber] = useState<number | null>(null)
  const loads = useInstance(() => new Latest())

  const load = async (period: PerformancePeriod) => {
    const isLatest = loads.begin()
    const report = whileHere(showRefusal)
    setLoading(true)
    setFailed(null)
    try {
      const { userPerformances, numberHistorical, loginStreak } = await PerformancesService.requestPerformaces(period)
      if (!isLatest()) return
      setBoxes(userPerformances)
      setMaxStepsNumber(numberHistorical)
      setLoading(false)
      if (loginStreak !== UserDataStorage.getData()?.loginStreak)
        UserDataStorage.updateData({ loginStreak }).catch(() => {}) // the next start loads it again
    } catch (failure) {
      if (!isLatest()) return
      setFailed(period)
      report(failure)
    }
  }

  /** The filter sends the request for the next period a little later. */
  const leavePeriod = () => {
    loads.stop()
    setLoading(true)
    setFailed(null)
  }

  const changeFilter = (value: TabValue) => {
    if (value === selectedFilter) return
    leavePeriod() // a late answer would also give the number of weeks for the months
    setSelectedFilter(Number(value))
    setMaxStepsNumber(null)
  }

  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      stickyHeaderIndices={stickyFilters}
      style={styles.page}
      contentContainerStyle={styles.content}
    >
      <DaysBanner numberOfDays={loginStreak || '-'} />
      <PerformancesFilters
        selectedFilter={selectedFilter}
        changeFilter={changeFilter}
        onStep={leavePeriod}
        callback={load}
        maxStepsNumber={maxStepsNumber}
      />
      {failed ? <LoadFailed onRetry={() => load(failed)} /> : <PerformancesBoxes loading={loading} data={boxes} />}
    </ScrollView>
  )
}

const styles = ScaledSheet.create({
  page: { backgroundColor: Colors.gray8 },
  content: { flexGrow: 1 },
})
