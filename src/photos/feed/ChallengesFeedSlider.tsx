import { useEffect } from 'react'
import { FlatList, type ListRenderItemInfo, Text, View } from 'react-native'
import type { PagedItems } from '@/api/PagedItems'
import { useStateOf } from '@/core/Model'
import { Strings } from '@/core/Strings'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { Spinner } from '@/theme/Spinner'
import { ScaledSheet } from '@/theme/scale'
import { FeedSeparator } from '../FeedSeparator'
import type { ChallengeSliderItem } from '../records'
import { ChallengesFeedSliderItem } from './ChallengesFeedSliderItem'

const Gap = () => <View style={styles.gap} />

/** A row of the challenges to vote in; hidden while there are none. */
export function ChallengesFeedSlider({ challenges }: { challenges: PagedItems<ChallengeSliderItem> }) {
  const { items, hasMore } = useStateOf(challenges)
  useEffect(() => void challenges.loadMore(), [challenges])
  if (!items?.length) return null

  const renderItem = ({ item, index }: ListRenderItemInfo<ChallengeSliderItem>) => (
    <ChallengesFeedSliderItem item={item} index={index} paginator={challenges} />
  )
  return (
    <>
      <View style={styles.block}>
        <Text accessibilityRole="header" style={[FontStyle.text_medium_14, styles.title]}>
          {Strings.label_voting_challenges}
        </Text>
        <FlatList
          horizontal
          data={items}
          renderItem={renderItem}
          keyExtractor={({ id }) => String(id)}
          ItemSeparatorComponent={Gap}
          ListFooterComponent={
            hasMore ? (
              <View style={styles.more}>
                <Spinner size="small" />
              </View>
            ) : undefined
          }
          onEndReached={challenges.loadMore}
          onEndReachedThreshold={0.9}
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.row}
        />
      </View>
      <FeedSeparator />
    </>
  )
}

const styles = ScaledSheet.create({
  block: { paddingVertical: '12@s', backgroundColor: Colors.white },
  title: { marginHorizontal: '16@s', marginBottom: '10@s' },
  row: { paddingHorizontal: '16@s' },
  gap: { width: '10@s' },
  more: { width: '84@s', height: '56@s' },
})
