import { useState } from 'react'
import { Text, View } from 'react-native'
import { type TabValue, TabView } from '@/components/TabView'
import { SS_MONTH_FILTER, SS_WEEK_FILTER, SS_YEAR_FILTER } from '@/core/AppConstants'
import { Latest } from '@/core/Latest'
import { useInstance } from '@/core/Model'
import { Strings } from '@/core/Strings'
import { useChange } from '@/core/useChange'
import { showFailure, whileHere } from '@/navigation/message'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet, scale } from '@/theme/scale'
import { FilterHeight, maxWidthWithPadding } from '@/theme/sizes'
import type { InsightRecord } from '../records'
import { SocialScoreService } from '../SocialScoreService'
import { InsightBox } from './InsightBox'
import { isWide, rowsOf } from './rowsOf'

interface Props {
  /** The cards for the last week. */
  data: InsightRecord[]
  userId: number
  socialFilter?: string
  ownProfile: boolean
  bonusPhotos?: InsightRecord
}

const tabs = [
  { title: Strings.label_weekly, customValueCallback: SS_WEEK_FILTER },
  { title: Strings.label_monthly, customValueCallback: SS_MONTH_FILTER },
  { title: Strings.label_yearly, customValueCallback: SS_YEAR_FILTER },
]

const half = maxWidthWithPadding / 2 - scale(4)
const heights: Record<string, number> = { chart: scale(225), full: half }

/** Shows how a score has developed within a week, a month or a year. */
export function SocialScoreInsights({ data: week, userId, socialFilter, ownProfile, bonusPhotos }: Props) {
  /** The chosen period, and the cards shown, which are those of the former period while new ones load. */
  const [{ period, shown }, setState] = useState({
    period: SS_WEEK_FILTER,
    shown: { period: SS_WEEK_FILTER, cards: week },
  })
  const loads = useInstance(() => new Latest())

  const load = async (period: string) => {
    const isLatest = loads.begin()
    const report = whileHere(showFailure)
    setState(({ shown }) => ({ period, shown }))
    try {
      const cards = await SocialScoreService.getInsights(userId, socialFilter, period)
      if (isLatest()) setState({ period, shown: { period, cards } })
    } catch (failure) {
      if (!isLatest()) return
      setState(({ shown }) => ({ period: shown.period, shown }))
      report(failure)
    }
  }

  const changeTab = (value: TabValue) => {
    if (value !== period) load(String(value))
  }

  // The user has refreshed the screen.
  useChange(week, () => {
    if (period !== SS_WEEK_FILTER) return load(period)
    loads.stop() // a late answer would be older than `week`
    setState({ period, shown: { period, cards: week } })
  })

  const loading = period !== shown.period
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
        <TabView tabs={tabs} index={period} callback={changeTab} />
      </View>
      {rowsOf(shown.cards).map((row, index) => (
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

const styles = ScaledSheet.create({
  section: { paddingTop: '20@s' },
  bonus: { marginHorizontal: '16@s', marginBottom: '20@s' },
  title: { marginHorizontal: '16@s', marginBottom: '10@s' },
  tabs: { height: FilterHeight, marginHorizontal: '16@s', marginBottom: '8@s' },
  row: { flexDirection: 'row', gap: '8@s', marginHorizontal: '16@s' },
  chart: { marginTop: '20@s' },
})
