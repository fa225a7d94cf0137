import { PureComponent } from 'react'
import { Text, View } from 'react-native'
import { type TabValue, TabView } from '@/components/TabView'
import { SS_MONTH_FILTER, SS_WEEK_FILTER, SS_YEAR_FILTER } from '@/core/AppConstants'
import { Strings } from '@/core/Strings'
import { showFailure } from '@/navigation/message'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet, scale } from '@/theme/scale'
import { FilterHeight, maxWidthWithPadding } from '@/theme/sizes'
import type { InsightRecord } from '../records'
import { SocialScoreApi } from '../SocialScoreService'
import { InsightBox } from './InsightBox'
import { isWide, rowsOf } from './rowsOf'

interface Props {
  /** The week's. */
  data: InsightRecord[]
  userId: number
  socialFilter?: string
  ownProfile: boolean
  bonusPhotos?: InsightRecord
}

interface State {
  selectedIndex: string
  /** The cards that there are, and of which period. */
  shown: { period: string; data: InsightRecord[] }
}

const tabs = [
  { title: Strings.label_weekly, customValueCallback: SS_WEEK_FILTER },
  { title: Strings.label_monthly, customValueCallback: SS_MONTH_FILTER },
  { title: Strings.label_yearly, customValueCallback: SS_YEAR_FILTER },
]

const half = maxWidthWithPadding / 2 - scale(4)
const heights: Record<string, number> = { chart: scale(225), full: half }

/** How a score has developed within a week, a month or a year. */
export class SocialScoreInsights extends PureComponent<Props, State> {
  state: State = { selectedIndex: SS_WEEK_FILTER, shown: { period: SS_WEEK_FILTER, data: this.props.data } }
  private turn = 0

  componentDidUpdate({ data: before }: Props) {
    const { data } = this.props
    if (data === before) return
    // The screen was pulled down to load everything anew.
    if (this.state.selectedIndex === SS_WEEK_FILTER) this.show(SS_WEEK_FILTER, data)
    else this.loadInsights(this.state.selectedIndex)
  }

  componentWillUnmount() {
    this.turn++
  }

  private show(period: string, data: InsightRecord[]) {
    this.turn++ // what is still on its way is older
    this.setState({ shown: { period, data } })
  }

  private changeTab = (value: TabValue) => {
    const period = String(value)
    if (period === this.state.selectedIndex) return
    this.setState({ selectedIndex: period })
    this.loadInsights(period)
  }

  private async loadInsights(period: string) {
    const { userId, socialFilter } = this.props
    const turn = ++this.turn
    try {
      const data = await SocialScoreApi.getInsights(userId, socialFilter, period)
      if (turn === this.turn) this.show(period, data)
    } catch (failure) {
      if (turn !== this.turn) return
      this.setState(({ shown }) => ({ selectedIndex: shown.period }))
      showFailure(failure)
    }
  }

  render() {
    const { socialFilter, ownProfile, bonusPhotos } = this.props
    const { selectedIndex, shown } = this.state
    const loading = selectedIndex !== shown.period
    return (
      <View style={styles.section}>
        {bonusPhotos && (
          <View style={styles.bonus}>
            <InsightBox
              data={bonusPhotos}
              width={maxWidthWithPadding}
              height={scale(125)}
              loading={loading}
              isSingleSocial={!!socialFilter}
              socialFilter={socialFilter}
            />
          </View>
        )}
        <Text accessibilityRole="header" style={[FontStyle.text_medium_17, styles.title]}>
          {ownProfile ? Strings.label_social_score_your_insights : Strings.label_social_score_user_insights}
        </Text>
        <View style={styles.tabs}>
          <TabView tabs={tabs} index={selectedIndex} callback={this.changeTab} />
        </View>
        {rowsOf(shown.data).map((row, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the cards have no ids
          <View key={index} style={[styles.row, row[0]?.type === 'chart' && styles.chart]}>
            {row.map((card, place) => (
              <InsightBox
                // biome-ignore lint/suspicious/noArrayIndexKey: as above
                key={place}
                data={card}
                width={isWide(card) ? maxWidthWithPadding : half}
                height={heights[card.type ?? ''] ?? half}
                loading={loading}
                isSingleSocial={!!socialFilter}
              />
            ))}
          </View>
        ))}
      </View>
    )
  }
}

const styles = ScaledSheet.create({
  section: { paddingTop: '20@s' },
  bonus: { marginHorizontal: '16@s', marginBottom: '20@s' },
  title: { marginHorizontal: '16@s', marginBottom: '10@s' },
  tabs: { height: FilterHeight, marginHorizontal: '16@s', marginBottom: '8@s' },
  row: { flexDirection: 'row', gap: '8@s', marginHorizontal: '16@s' },
  chart: { marginTop: '20@s' },
})
