import { PureComponent } from 'react'
import { ScrollView } from 'react-native'
import type { TabValue } from '@/components/TabView'
import { GLOBAL_SESSION, withGlobal } from '@/core/GlobalState'
import { showFailure } from '@/navigation/message'
import { UserDataStorage } from '@/session/UserDataStorage'
import { Colors } from '@/theme/Colors'
import { ScaledSheet } from '@/theme/scale'
import type { PerformanceBoxRecord } from '../records'
import { DaysBanner } from './DaysBanner'
import { PerformancesBoxes } from './PerformancesBoxes'
import { PerformancesFilters } from './PerformancesFilters'
import { type PerformancePeriod, PerformancesService } from './PerformancesService'

interface Props {
  /** 0 weeks, 1 months */
  selectedFilter?: 0 | 1
  loginStreak?: number
}

interface State {
  selectedFilter: number
  loading: boolean
  boxes: PerformanceBoxRecord[]
  /** How many earlier weeks, or months, there are. */
  maxStepsNumber: number | null
}

const stickyFilters = [1]

class PerformancesScreen extends PureComponent<Props, State> {
  state: State = { selectedFilter: this.props.selectedFilter ?? 0, loading: true, boxes: [], maxStepsNumber: null }
  private turn = 0

  componentWillUnmount() {
    this.turn++
  }

  private requestPerformaces = async (period: PerformancePeriod) => {
    const turn = ++this.turn
    this.setState({ loading: true })
    try {
      const { userPerformances, numberHistorical, loginStreak } = await PerformancesService.requestPerformaces(period)
      if (turn !== this.turn) return
      this.setState({ boxes: userPerformances, maxStepsNumber: numberHistorical, loading: false })
      if (loginStreak !== this.props.loginStreak) UserDataStorage.updateData({ loginStreak }).catch(() => {}) // the next start asks again
    } catch (failure) {
      if (turn === this.turn) showFailure(failure)
    }
  }

  private changeFilter = (value: TabValue) => {
    const selectedFilter = Number(value)
    if (selectedFilter === this.state.selectedFilter) return
    this.turn++ // there may be more weeks than months
    this.setState({ selectedFilter, maxStepsNumber: null, loading: true })
  }

  render() {
    const { selectedFilter, loading, boxes, maxStepsNumber } = this.state
    return (
      <ScrollView
        showsVerticalScrollIndicator={false}
        stickyHeaderIndices={stickyFilters}
        style={styles.page}
        contentContainerStyle={styles.content}
      >
        <DaysBanner numberOfDays={this.props.loginStreak || '-'} />
        <PerformancesFilters
          selectedFilter={selectedFilter}
          changeFilter={this.changeFilter}
          callback={this.requestPerformaces}
          maxStepsNumber={maxStepsNumber}
        />
        <PerformancesBoxes loading={loading} data={boxes} />
      </ScrollView>
    )
  }
}

/** What the user has achieved in a week or a month. */
export const Performances = withGlobal((get) => ({ loginStreak: get(GLOBAL_SESSION)?.loginStreak }))(PerformancesScreen)

const styles = ScaledSheet.create({
  page: { backgroundColor: Colors.gray8 },
  content: { flexGrow: 1 },
})
