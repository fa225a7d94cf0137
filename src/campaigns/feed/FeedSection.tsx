import { PureComponent } from 'react'
import { type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, Text, View } from 'react-native'
import { GlyphButton } from '@/components/GlyphButton'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { Container } from '@/components/typography'
import { Router } from '@/navigation/Router'
import { listStyles } from '@/platform/listStyles'
import { screen } from '@/platform/screen'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet, scale, WindowWidth } from '@/theme/scale'
import { CampaignCardLarge } from '../CampaignCardLarge'
import { CampaignCardMedium } from '../CampaignCardMedium'
import {
  CampaignCardLargePlaceholder,
  CampaignCardMediumPlaceholder,
  CampaignCardSmallPlaceholder,
} from '../CampaignCardPlaceholder'
import { CampaignCardSmall } from '../CampaignCardSmall'
import type { CampaignFeedSection } from '../CampaignFeedService'
import { openCampaign } from '../openCampaign'
import type { CampaignRecord } from '../records'
import type { FeedRows, RowContent } from './FeedRows'

interface State extends RowContent {
  /** How many of its cards. */
  drawn: number
}

interface Props extends CampaignFeedSection {
  templateId: number | string
  /** With a new one the row loads again. */
  requestKey: number
  rows: FeedRows
  /** The row some places further. */
  laterId?: CampaignFeedSection['id']
}

const GAP = 6
const PADDING = scale(16)
const END = scale(10)
const snapping = listStyles.snapping(PADDING)

const sizes = {
  small: {
    Card: CampaignCardSmall,
    Placeholder: CampaignCardSmallPlaceholder,
    width: scale(150),
    interval: scale(155),
  },
  medium: {
    Card: CampaignCardMedium,
    Placeholder: CampaignCardMediumPlaceholder,
    width: scale(220),
    interval: scale(225),
  },
  large: {
    Card: CampaignCardLarge,
    Placeholder: CampaignCardLargePlaceholder,
    width: WindowWidth * 0.85,
    interval: WindowWidth * 0.85 + scale(5),
  },
}

export const isKnownSize = ({ size }: CampaignFeedSection) => Object.hasOwn(sizes, size)

/** One row of the explore tab: a heading over cards side by side. */
export class FeedSection extends PureComponent<Props, State> {
  state: State = {
    ...this.props.rows.shown(this.props.id),
    drawn: Math.ceil(screen.width / sizes[this.props.size].width),
  }
  private turn = 0

  componentDidMount() {
    this.requestSection()
  }

  componentDidUpdate(before: Props) {
    if (before.requestKey !== this.props.requestKey) this.requestSection()
  }

  private requestSection = async () => {
    const turn = ++this.turn
    const { id, laterId, requestKey, rows } = this.props
    const reply = rows.request(id, requestKey)
    // Rows are much to draw: one that has its campaigns when it comes near is drawn only once.
    if (laterId) rows.request(laterId, requestKey)
    const content = await reply
    if (turn === this.turn) this.setState(content)
  }

  private openList = () => {
    const { name, templateId, id } = this.props
    Router.push('campaignFeedSection', { title: name, templateId, sectionId: id })
  }

  // The cards further right are drawn when the first ones begin to leave.
  private handleScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, layoutMeasurement } = nativeEvent
    const drawn = Math.ceil((contentOffset.x + 2 * layoutMeasurement.width) / sizes[this.props.size].width)
    if (drawn > this.state.drawn) this.setState({ drawn })
  }

  private renderItem = (campaign: CampaignRecord) => {
    const { size } = this.props
    const { Card } = sizes[size]
    return (
      <View key={campaign.id} style={[styles.item, listStyles.snappingItem]}>
        <Card
          campaign={campaign}
          isSingleCampaign={this.state.list?.length === 1}
          size={size}
          {...campaign}
          onPressCard={openCampaign}
        />
      </View>
    )
  }

  render() {
    const { size, description } = this.props
    const { list, title, drawn } = this.state
    const { Placeholder, interval, width } = sizes[size]
    const isSingle = list?.length === 1
    if (list?.length === 0) return null
    return (
      <View style={[styles.section, listStyles.row]}>
        {!!title && (
          <Container>
            {/* A screen reader reaches the title and the button. */}
            <TouchableOpacityDebounced
              accessible={false}
              accessibilityRole="none"
              tabIndex={-1}
              disabled={isSingle}
              style={styles.heading}
              onPress={this.openList}
            >
              <View style={styles.texts}>
                <Text accessibilityRole="header" style={[FontStyle.text_medium_21, styles.title]}>
                  {title}
                </Text>
                {!!description && (
                  <Text style={[FontStyle.text_normal_14_ls16, styles.description]}>{description}</Text>
                )}
              </View>
              <View style={styles.more}>
                {!isSingle && (
                  <GlyphButton
                    name="forward"
                    label={title}
                    size={scale(20)}
                    hitSlop={20}
                    style={styles.forward}
                    onPress={this.openList}
                  />
                )}
              </View>
            </TouchableOpacityDebounced>
          </Container>
        )}
        {list ? (
          <ScrollView
            horizontal
            onScroll={this.handleScroll}
            scrollEventThrottle={100}
            alwaysBounceHorizontal={!isSingle}
            snapToInterval={interval}
            snapToAlignment="start"
            decelerationRate="fast"
            disableIntervalMomentum
            showsHorizontalScrollIndicator={false}
            style={snapping}
            contentContainerStyle={[styles.cards, !isSingle && { width: PADDING + list.length * (width + GAP) + END }]}
          >
            {list.slice(0, drawn).map(this.renderItem)}
          </ScrollView>
        ) : (
          <View style={[styles.cards, styles.placeholders]}>
            {[0, 1, 2].map((place) => (
              <Placeholder key={place} style={styles.item} />
            ))}
          </View>
        )}
      </View>
    )
  }
}

const styles = ScaledSheet.create({
  section: { marginVertical: '15@s' },
  heading: { flexDirection: 'row', marginVertical: '10@s' },
  texts: { flex: 0.9, justifyContent: 'center', alignItems: 'flex-start' },
  title: { color: Colors.charcoalGrey },
  description: { color: Colors.gray2 },
  more: { flex: 0.1, alignItems: 'flex-end', paddingBottom: '2@s' },
  forward: { top: '3@s' },
  cards: { paddingLeft: PADDING, paddingRight: END },
  placeholders: { flexDirection: 'row', overflow: 'hidden' },
  item: { marginRight: GAP },
})
