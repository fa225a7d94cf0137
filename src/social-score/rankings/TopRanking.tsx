/*
 * Shows the podiums of a week or a day under two tabs. Both answers are kept in `tops`, which only
 * `load` writes, whether it is called on mount, by a tab, by the retry button or by pulling down.
 * The entry of the selected tab decides what is drawn: null gives the failure page, undefined the
 * spinner, and a record its podiums or, without users, the placeholder.
 */
import { useState } from 'react'
import { ScrollView, View } from 'react-native'
import { LoadFailedPage } from '@/components/LoadFailedPage'
import { RefreshControl } from '@/components/RefreshControl'
import { type TabValue, TabView } from '@/components/TabView'
import { Strings } from '@/core/Strings'
import { useOnMount } from '@/core/useOnMount'
import { showRefusal, whileHere } from '@/navigation/message'
import { Router } from '@/navigation/Router'
import { Colors } from '@/theme/Colors'
import { Spinner } from '@/theme/Spinner'
import { ScaledSheet } from '@/theme/scale'
import { FilterHeight } from '@/theme/sizes'
import type { RankingTime, TopRankingRecord } from '../records'
import { NoRanking } from './NoRanking'
import { RankingRow } from './RankingRow'
import { RankingService } from './RankingService'
import { type ScoreKey, scoreKeys } from './scoreTypes'

interface Props {
  /** The first tab: "daily", or "weekly" for any other value. */
  tab?: string
}

const tabs = [
  { title: Strings.label_weekly_ranking, customValueCallback: 'weekly' },
  { title: Strings.label_daily_ranking, customValueCallback: 'daily' },
]

/** Shows the three best users of the week and of the day in each kind of score. */
export function TopRanking({ tab }: Props) {
  // Has no setter, so a later change of the `tab` prop doesn't move the tab bar.
  const [firstTab] = useState<RankingTime>(tab === 'daily' ? 'daily' : 'weekly')
  const [time, setTime] = useState(firstTab)
  /**
   * The rankings asked for, cached while the screen is open: undefined while there is no answer yet, null after a
   * failure.
   */
  const [tops, setTops] = useState<Partial<Record<RankingTime, TopRankingRecord | null>>>({})

  const load = async (time: RankingTime) => {
    const report = whileHere(showRefusal)
    // The key is written even with the value undefined, which marks the period as requested for
    // `changeTab`. A null from an earlier failure becomes undefined and brings back the spinner,
    // while a loaded record stays visible during a refresh.
    setTops((tops) => ({ ...tops, [time]: tops[time] ?? undefined }))
    try {
      const top = await RankingService.getTop(time)
      setTops((tops) => ({ ...tops, [time]: top }))
    } catch (failure) {
      // After a failed refresh the old record stays; null is stored only if there is none.
      setTops((tops) => ({ ...tops, [time]: tops[time] ?? null }))
      report(failure)
    }
  }

  useOnMount(() => load(firstTab))

  const changeTab = (value: TabValue) => {
    const time = value === 'daily' ? 'daily' : 'weekly'
    setTime(time)
    // `in` tells a period that was never requested from one still waiting for its answer, which
    // must not be requested twice.
    if (!(time in tops) || tops[time] === null) load(time)
  }

  const showAll = (typology: ScoreKey) => {
    const title = time === 'weekly' ? Strings.title_ranking_weekly : Strings.title_ranking_daily
    Router.jump('listRanking', { time, typology, title })
  }

  const top = tops[time]
  // Keeps the order of `scoreKeys`. An empty array is truthy, so "nobody is ranked" needs its own
  // check on `length` below.
  const ranked = top && scoreKeys.filter((key) => top[key]?.length)
  return (
    <View style={styles.page}>
      <View style={styles.tabs}>
        <TabView tabs={tabs} index={firstTab} callback={changeTab} />
      </View>
      {top === null ? (
        <LoadFailedPage onRetry={() => load(time)} />
      ) : !ranked ? (
        <Spinner />
      ) : !ranked.length ? (
        <NoRanking time={time} />
      ) : (
        <ScrollView
          key={time}
          contentContainerStyle={styles.content}
          refreshControl={<RefreshControl refreshing={false} onRefresh={() => load(time)} />}
        >
          {ranked.map((key) => (
            <RankingRow
              key={key}
              type={key}
              users={top[key]}
              hasBorder={key !== ranked.at(-1)}
              onShowAllPress={showAll}
            />
          ))}
        </ScrollView>
      )}
    </View>
  )
}

const styles = ScaledSheet.create({
  page: { flex: 1, backgroundColor: Colors.white },
  tabs: { height: FilterHeight },
  content: { paddingBottom: '50@s' },
})
