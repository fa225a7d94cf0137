import { memo } from 'react'
import { View } from 'react-native'
import type { PagedItems } from '@/api/PagedItems'
import { PagedList } from '@/components/PagedList'
import { showFailure } from '@/navigation/message'
import { listStyles } from '@/platform/listStyles'
import { Colors } from '@/theme/Colors'
import { ScaledSheet } from '@/theme/scale'
import { CampaignCardLarge } from '../CampaignCardLarge'
import { CampaignCardLargePlaceholder } from '../CampaignCardPlaceholder'
import type { CampaignCardProps } from '../cardProps'
import type { CampaignRecord } from '../records'

interface Props {
  campaigns: PagedItems<CampaignRecord>
  onPressCard: (card: CampaignCardProps) => void
  isPreview?: boolean
  /** Below each card. */
  gap: number
  /** An empty list shows the same placeholders as one that is loading. */
  keepPlaceholders?: boolean
  showsIndicator?: boolean
}

const WIDTH_SCALE = 1.065

interface RowProps extends Pick<Props, 'gap' | 'isPreview' | 'onPressCard'> {
  campaign: CampaignRecord
}

const Row = memo(({ campaign, gap, ...props }: RowProps) => (
  <View style={[styles.item, listStyles.row, { marginBottom: gap }]}>
    <CampaignCardLarge {...campaign} campaign={campaign} hideOwner widthScale={WIDTH_SCALE} {...props} />
  </View>
))

/** Large campaign cards in a column, page by page. */
export const CampaignPages = ({ campaigns, keepPlaceholders, showsIndicator = false, ...row }: Props) => (
  <PagedList
    testID="campaigns"
    items={campaigns}
    renderItem={({ item }) => <Row campaign={item} {...row} />}
    placeholder={placeholders}
    empty={keepPlaceholders ? placeholders : undefined}
    onFailure={showFailure}
    maxToRenderPerBatch={2}
    scrollEventThrottle={50}
    showsVerticalScrollIndicator={showsIndicator}
    style={styles.list}
    contentContainerStyle={styles.content}
  />
)

const styles = ScaledSheet.create({
  list: { flex: 1, backgroundColor: Colors.gray8 },
  content: { paddingVertical: 20 },
  item: { alignItems: 'center' },
  placeholder: { marginBottom: 20 },
})

const placeholders = (
  <View style={styles.item}>
    {[0, 1, 2, 3].map((place) => (
      <CampaignCardLargePlaceholder key={place} hideOwner widthScale={WIDTH_SCALE} style={styles.placeholder} />
    ))}
  </View>
)
