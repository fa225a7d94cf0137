import { PureComponent } from 'react'
import { ScrollView, View } from 'react-native'
import rank from '@/assets/rank.webp'
import { Placeholder } from '@/components/Placeholder'
import { RefreshControl } from '@/components/RefreshControl'
import { type TabValue, TabView } from '@/components/TabView'
import { Strings } from '@/core/Strings'
import { Router } from '@/navigation/Router'
import { Colors } from '@/theme/Colors'
import { Spinner } from '@/theme/Spinner'
import { ScaledSheet } from '@/theme/scale'
import { FilterHeight } from '@/theme/sizes'
import type { RankingTime, TopRankingRecord } from '../records'
import { RankingRow } from './RankingRow'
import { RankingService } from './RankingService'
import { type ScoreKey, scoreKeys } from './scoreTypes'

interface Props {
  /** The tab to begin with, "weekly" unless it is "daily". */
  tab?: string
}

interface State {
  time: RankingTime
  /** Kept for as long as the screen is open. */
  tops: Partial<Record<RankingTime, TopRankingRecord>>
}

const tabs = [
  { title: Strings.label_weekly_ranking, customValueCallback: 'weekly' },
  { title: Strings.label_daily_ranking, customValueCallback: 'daily' },
]

/** The three best of the week, and of the day, in each kind of score. */
export class TopRanking extends PureComponent<Props, State> {
  private readonly firstTab: RankingTime = this.props.tab === 'daily' ? 'daily' : 'weekly'
  state: State = { time: this.firstTab, tops: {} }

  componentDidMount() {
    this.loadSection(this.firstTab)
  }

  private async loadSection(time: RankingTime) {
    // What can't be loaded is asked for again when its tab is pressed, or the list pulled down.
    const top = await RankingService.getTop(time).catch(() => null)
    if (top) this.setState(({ tops }) => ({ tops: { ...tops, [time]: top } }))
  }

  private handleTabChange = (value: TabValue) => {
    const time = value === 'daily' ? 'daily' : 'weekly'
    this.setState({ time })
    if (!this.state.tops[time]) this.loadSection(time)
  }

  private refresh = () => this.loadSection(this.state.time)

  private onShowAllPress = (typology: ScoreKey) => {
    const { time } = this.state
    const title = time === 'weekly' ? Strings.title_ranking_weekly : Strings.title_ranking_daily
    Router.jump('listRanking', { time, typology, title })
  }

  private renderList() {
    const { time, tops } = this.state
    const top = tops[time]
    if (!top) return <Spinner />
    const ranked = scoreKeys.filter((key) => top[key]?.length)
    if (!ranked.length) return <Placeholder imageSource={rank} text={Strings.label_ranking_placeholder} />
    return (
      <ScrollView
        key={time}
        contentContainerStyle={styles.content}
        refreshControl={<RefreshControl refreshing={false} onRefresh={this.refresh} />}
      >
        {ranked.map((key) => (
          <RankingRow
            key={key}
            type={key}
            users={top[key]}
            hasBorder={key !== ranked.at(-1)}
            onShowAllPress={this.onShowAllPress}
          />
        ))}
      </ScrollView>
    )
  }

  render() {
    return (
      <View style={styles.page}>
        <View style={styles.tabs}>
          <TabView tabs={tabs} index={this.firstTab} callback={this.handleTabChange} />
        </View>
        {this.renderList()}
      </View>
    )
  }
}

const styles = ScaledSheet.create({
  page: { flex: 1, backgroundColor: Colors.white },
  tabs: { height: FilterHeight },
  content: { paddingBottom: '50@s' },
})
