import { memo, PureComponent } from 'react'
import { FlatList, type ListRenderItemInfo, ScrollView, View } from 'react-native'
import type { Paginator } from '@/api/Paginator'
import { InPauses } from '@/components/InPauses'
import { showError } from '@/core/message'
import { device } from '@/platform/device'
import { listStyles } from '@/platform/listStyles'
import { Colors } from '@/theme/Colors'
import { Spinner } from '@/theme/Spinner'
import { ScaledSheet, scale, WindowWidth } from '@/theme/scale'
import { CampaignDetailsStyle } from '@/theme/sheets/CampaignDetailsStyle'
import type { CampaignCardProps } from '../BaseCampaignCard'
import { CampaignCardLarge } from '../CampaignCardLarge'
import { CampaignCardLargePlaceholder } from '../CampaignCardPlaceholder'
import type { CampaignPage, SectionPage } from '../CampaignFeedService'
import type { CampaignRecord } from '../records'

interface Props {
  /** A new one starts the list again; the old rows stay until its first page is there. */
  paginator: Paginator<CampaignPage> | Paginator<SectionPage>
  onPressCard: (card: CampaignCardProps) => void
  onFirstPage?: () => void
  isPreview?: boolean
  /** Below each card. */
  gap: number
  /** An empty list looks like one that is still loading. */
  keepPlaceholders?: boolean
  showsIndicator?: boolean
}

interface State {
  campaigns: CampaignRecord[] | null
  hasMore: boolean
}

const WIDTH_SCALE = 1.065

const HEIGHT = (WindowWidth * 0.85 * WIDTH_SCALE * 2) / 3

interface RowProps extends Pick<Props, 'gap' | 'isPreview' | 'onPressCard'> {
  campaign: CampaignRecord
}

const Row = memo(({ campaign, gap, ...props }: RowProps) => {
  const isBrand = campaign.typology?.name?.toUpperCase() === CampaignCardLarge.TYPOLOGY_BRAND
  return (
    <View style={[styles.item, listStyles.row, { marginBottom: gap }]}>
      <InPauses placeholder={<View style={{ height: HEIGHT + (isBrand ? scale(30) : 0) }} />}>
        <CampaignCardLarge {...campaign} campaign={campaign} hideOwner widthScale={WIDTH_SCALE} {...props} />
      </InPauses>
    </View>
  )
})

const footer = <Spinner size={device.os === 'ios' ? 'small' : 'large'} style={CampaignDetailsStyle.spinner} />

const keyOf = (_: CampaignRecord, index: number) => String(index)

/** Large campaign cards in a column, page by page. */
export class CampaignPages extends PureComponent<Props, State> {
  state: State = { campaigns: null, hasMore: false }
  /** The one whose next page is under way. */
  private asked: Props['paginator'] | null = null

  componentDidMount() {
    this.requestNextPage()
  }

  componentDidUpdate(before: Props) {
    if (before.paginator !== this.props.paginator) this.requestNextPage()
  }

  componentWillUnmount() {
    this.asked = null
  }

  private requestNextPage = async () => {
    const { paginator, onFirstPage } = this.props
    if (this.asked === paginator) return
    this.asked = paginator
    const reply = await paginator.requestNextPage().catch(() => null)
    if (this.asked !== paginator) return // the list has begun anew, or its screen has gone
    this.asked = null
    if (!reply) {
      if (this.state.campaigns) showError()
      return
    }
    const { data } = 'campaigns' in reply ? reply.campaigns : reply
    const isFirst = !(paginator.getCurrentPage() > 1)
    this.setState(({ campaigns }) => ({
      campaigns: isFirst || !campaigns ? data : [...campaigns, ...data],
      hasMore: paginator.hasNext(),
    }))
    if (isFirst) onFirstPage?.()
  }

  private renderItem = ({ item }: ListRenderItemInfo<CampaignRecord>) => (
    <Row campaign={item} gap={this.props.gap} isPreview={this.props.isPreview} onPressCard={this.props.onPressCard} />
  )

  render() {
    const { campaigns, hasMore } = this.state
    const { keepPlaceholders, showsIndicator = false } = this.props
    if (!campaigns || (keepPlaceholders && !campaigns.length))
      return (
        <ScrollView style={styles.list} contentContainerStyle={[styles.content, styles.item]}>
          {[0, 1, 2, 3].map((place) => (
            <CampaignCardLargePlaceholder key={place} hideOwner widthScale={WIDTH_SCALE} style={styles.placeholder} />
          ))}
        </ScrollView>
      )
    if (!campaigns.length) return null
    return (
      <FlatList
        testID="campaigns"
        data={campaigns}
        renderItem={this.renderItem}
        keyExtractor={keyOf}
        initialNumToRender={4}
        maxToRenderPerBatch={2}
        windowSize={5}
        scrollEventThrottle={50}
        onEndReached={this.requestNextPage}
        onEndReachedThreshold={1}
        showsVerticalScrollIndicator={showsIndicator}
        ListFooterComponent={hasMore ? footer : undefined}
        style={styles.list}
        contentContainerStyle={styles.content}
      />
    )
  }
}

const styles = ScaledSheet.create({
  list: { flex: 1, backgroundColor: Colors.gray8 },
  content: { paddingVertical: 20 },
  item: { alignItems: 'center' },
  placeholder: { marginBottom: 20 },
})
