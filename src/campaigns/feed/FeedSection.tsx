import { PureComponent, startTransition } from 'react'
import { type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, Text, View } from 'react-native'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { Container } from '@/components/typography'
import { Router } from '@/navigation/Router'
import { listStyles } from '@/platform/listStyles'
import { screen } from '@/platform/screen'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { Icon } from '@/theme/Icon'
import { ScaledSheet, scale, WindowWidth } from '@/theme/scale'
import { CampaignCardLarge } from '../CampaignCardLarge'
import { CampaignCardMedium } from '../CampaignCardMedium'
import {
  CampaignCardLargePlaceholder,
  CampaignCardMediumPlaceholder,
  CampaignCardSmallPlaceholder,
} from '../CampaignCardPlaceholder'
import { CampaignCardSmall } from '../CampaignCardSmall'
import { type CampaignFeedSection, CampaignFeedService } from '../CampaignFeedService'
import { openCampaign } from '../openCampaign'
import type { CampaignRecord } from '../records'

interface Content {
  /** Null until it has arrived; an empty one hides the row. */
  list: CampaignRecord[] | null
  title: string | null
}

interface State extends Content {
  /** How many of its cards. */
  drawn: number
}

/** What the rows of a feed have loaded, by section. */
export type LoadedSections = Map<CampaignFeedSection['id'], Content & { requestKey: number }>

interface Props extends CampaignFeedSection {
  templateId: number | string
  /** With a new one the row loads again. */
  requestKey: number
  /** A row that was scrolled away comes back with what it had. */
  loaded: LoadedSections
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
    list: null,
    title: null,
    ...this.props.loaded.get(this.props.id),
    drawn: Math.ceil(screen.width / sizes[this.props.size].width),
  }
  private turn = 0

  componentDidMount() {
    if (this.props.loaded.get(this.props.id)?.requestKey !== this.props.requestKey) this.requestSection()
  }

  componentDidUpdate(before: Props) {
    if (before.requestKey !== this.props.requestKey) this.requestSection()
  }

  private requestSection = async () => {
    const turn = ++this.turn
    const { templateId, id, requestKey, loaded } = this.props
    const content = await CampaignFeedService.requestTemplateSection(templateId, id).catch(() => null)
    if (turn !== this.turn) return
    const state = content
      ? { list: content.campaigns ?? null, title: content.title ?? null }
      : { list: [], title: this.state.title }
    loaded.set(id, { ...state, requestKey })
    // Cards are much to draw: a feed that is being scrolled goes first.
    startTransition(() => this.setState(state))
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
            <View style={styles.heading}>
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
                  <TouchableOpacityDebounced
                    accessibilityLabel={title}
                    debounceTime={0}
                    activeOpacity={0.6}
                    hitSlop={20}
                    style={styles.forward}
                    onPress={this.openList}
                  >
                    <Icon name="forward" size={scale(20)} color={Colors.black} />
                  </TouchableOpacityDebounced>
                )}
              </View>
            </View>
          </Container>
        )}
        {list ? (
          <ScrollView
            horizontal
            onScroll={this.handleScroll}
            scrollEventThrottle={100}
            scrollEnabled={!isSingle}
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
