import { memo, useEffect, useState } from 'react'
import { type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, Text, View } from 'react-native'
import { GlyphButton } from '@/components/GlyphButton'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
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
import type { FeedRows } from './FeedRows'

interface Props extends CampaignFeedSection {
  templateId: number | string
  /** The row reloads when this changes. */
  requestKey: number
  rows: FeedRows
  /** A row further down, to be loaded ahead. */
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
export const FeedSection = memo(function FeedSection(props: Props) {
  const { id, name, size, description, templateId, requestKey, rows, laterId } = props
  const { Card, Placeholder, interval, width } = sizes[size]
  const [{ list, title }, setContent] = useState(() => rows.shown(id))
  /** How many cards are rendered. */
  const [cardCount, setCardCount] = useState(() => Math.ceil(screen.width / width))

  useEffect(() => {
    let isLatest = true
    rows.request(id, requestKey).then((content) => isLatest && setContent(content))
    // Rows are slow to render. One that has its campaigns before its first render is rendered only once.
    if (laterId) rows.request(laterId, requestKey)
    return () => {
      isLatest = false
    }
  }, [rows, id, laterId, requestKey])

  const openList = () => Router.push('campaignFeedSection', { title: name, templateId, sectionId: id })

  // The cards further right are rendered once the user scrolls towards them.
  const handleScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, layoutMeasurement } = nativeEvent
    const needed = Math.ceil((contentOffset.x + 2 * layoutMeasurement.width) / width)
    if (needed > cardCount) setCardCount(needed)
  }

  const isSingle = list?.length === 1
  if (list?.length === 0) return null
  return (
    <View style={[styles.section, listStyles.row]}>
      {!!title && (
        // Screen readers skip this area, and find the title and the button inside it.
        <TouchableOpacityDebounced
          accessible={false}
          accessibilityRole="none"
          tabIndex={-1}
          disabled={isSingle}
          style={styles.heading}
          onPress={openList}
        >
          <View style={styles.texts}>
            <Text accessibilityRole="header" style={[FontStyle.text_medium_21, styles.title]}>
              {title}
            </Text>
            {!!description && <Text style={[FontStyle.text_normal_14_ls16, styles.description]}>{description}</Text>}
          </View>
          {!isSingle && (
            <GlyphButton
              name="forward"
              label={title}
              size={scale(20)}
              hitSlop={20}
              style={styles.forward}
              onPress={openList}
            />
          )}
        </TouchableOpacityDebounced>
      )}
      {list ? (
        <ScrollView
          horizontal
          onScroll={handleScroll}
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
          {list.slice(0, cardCount).map((campaign) => (
            <Card
              key={campaign.id}
              campaign={campaign}
              isSingleCampaign={isSingle}
              size={size}
              {...campaign}
              onPressCard={openCampaign}
            />
          ))}
        </ScrollView>
      ) : (
        <View style={[styles.cards, styles.placeholders]}>
          {[0, 1, 2].map((place) => (
            <Placeholder key={place} />
          ))}
        </View>
      )}
    </View>
  )
})

const styles = ScaledSheet.create({
  section: { marginVertical: '15@s' },
  heading: { flexDirection: 'row', justifyContent: 'space-between', marginHorizontal: '15@s', marginVertical: '10@s' },
  texts: { width: '90%', justifyContent: 'center', alignItems: 'flex-start' },
  title: { color: Colors.charcoalGrey },
  description: { color: Colors.gray2 },
  forward: { top: '3@s', alignSelf: 'flex-start' },
  cards: { gap: GAP, paddingLeft: PADDING, paddingRight: END },
  placeholders: { flexDirection: 'row', overflow: 'hidden' },
})
