import { PureComponent } from 'react'
import { FlatList, type ListRenderItemInfo, Text, View } from 'react-native'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { Container } from '@/components/typography'
import { Router } from '@/navigation/Router'
import { snapping } from '@/platform/snapping'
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

interface State {
  /** Null until it has arrived; an empty one hides the row. */
  list: CampaignRecord[] | null
  title: string | null
}

/** What the rows of a feed have loaded, by section. */
export type LoadedSections = Map<CampaignFeedSection['id'], State & { requestKey: number }>

interface Props extends CampaignFeedSection {
  templateId: number | string
  /** With a new one the row loads again. */
  requestKey: number
  /** A row that was scrolled away comes back with what it had. */
  loaded: LoadedSections
}

const GAP = 6
const PADDING = scale(16)

/** `perScreen`: cards that are at least partly in view at first. */
const sizes = {
  small: {
    Card: CampaignCardSmall,
    Placeholder: CampaignCardSmallPlaceholder,
    width: scale(150),
    interval: scale(155),
    perScreen: 3,
  },
  medium: {
    Card: CampaignCardMedium,
    Placeholder: CampaignCardMediumPlaceholder,
    width: scale(220),
    interval: scale(225),
    perScreen: 2,
  },
  large: {
    Card: CampaignCardLarge,
    Placeholder: CampaignCardLargePlaceholder,
    width: WindowWidth * 0.85,
    interval: WindowWidth * 0.85 + scale(5),
    perScreen: 2,
  },
}

export const isKnownSize = ({ size }: CampaignFeedSection) => Object.hasOwn(sizes, size)

const keyOf = ({ id }: CampaignRecord) => String(id)

/** One row of the explore tab: a heading over cards side by side. */
export class FeedSection extends PureComponent<Props, State> {
  state: State = this.props.loaded.get(this.props.id) ?? { list: null, title: null }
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
    this.setState(state)
  }

  private openList = () => {
    const { name, templateId, id } = this.props
    Router.push('campaignFeedSection', { title: name, templateId, sectionId: id })
  }

  private getItemLayout = (_: unknown, index: number) => {
    const length = sizes[this.props.size].width + GAP
    return { length, offset: PADDING + index * length, index }
  }

  private renderItem = ({ item }: ListRenderItemInfo<CampaignRecord>) => {
    const { size } = this.props
    const { Card } = sizes[size]
    return (
      <View style={[styles.item, snapping.item]}>
        <Card
          campaign={item}
          isSingleCampaign={this.state.list?.length === 1}
          size={size}
          {...item}
          onPressCard={openCampaign}
        />
      </View>
    )
  }

  render() {
    const { size, description } = this.props
    const { list, title } = this.state
    const { Placeholder, interval, perScreen } = sizes[size]
    const isSingle = list?.length === 1
    if (list?.length === 0) return null
    return (
      <View style={styles.section}>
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
          <FlatList
            horizontal
            data={list}
            renderItem={this.renderItem}
            keyExtractor={keyOf}
            getItemLayout={isSingle ? undefined : this.getItemLayout}
            initialNumToRender={perScreen}
            maxToRenderPerBatch={4}
            windowSize={3}
            scrollEnabled={!isSingle}
            snapToInterval={interval}
            snapToAlignment="start"
            decelerationRate="fast"
            disableIntervalMomentum
            showsHorizontalScrollIndicator={false}
            style={snapping.list(PADDING)}
            contentContainerStyle={styles.cards}
          />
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
  cards: { paddingLeft: PADDING, paddingRight: '10@s' },
  placeholders: { flexDirection: 'row', overflow: 'hidden' },
  item: { marginRight: GAP },
})
