import { memo } from 'react'
import { FlatList, Text, View } from 'react-native'
import { LoadFailed } from '@/components/LoadFailed'
import { PlaceholderAnimated } from '@/components/PlaceholderAnimated'
import { RenderDeferred } from '@/components/RenderDeferred'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { Strings } from '@/core/Strings'
import { useChange } from '@/core/useChange'
import { useLoaded } from '@/core/useLoaded'
import { goToOtherProfile } from '@/navigation/openers'
import { Router } from '@/navigation/Router'
import type { SceneProps } from '@/navigation/SceneRoute'
import { useSceneEvent } from '@/navigation/useSceneEvent'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { Icon } from '@/theme/Icon'
import { ScaledSheet, scale } from '@/theme/scale'
import { RankingService } from '../rankings/RankingService'
import type { BestOfRankingEntry } from '../records'
import { SocialRankingPicture } from './SocialRankingPicture'

const Gap = () => <View style={styles.gap} />
const keyOf = (_user: BestOfRankingEntry, index: number) => String(index) // one user can be the best twice
const renderUser = ({ item }: { item: BestOfRankingEntry }) => (
  <SocialRankingPicture user={item} onPress={goToOtherProfile} />
)
const navigateToRanking = () => Router.push('topRanking')

const Skeleton = () => (
  <View style={styles.strip}>
    <PlaceholderAnimated style={[styles.box, styles.titleBox]} />
    <View style={styles.circles}>
      {[0, 1, 2].map((place) => (
        <PlaceholderAnimated key={place} style={[styles.box, styles.circle]} />
      ))}
    </View>
  </View>
)

interface Props extends SceneProps {
  /** After a failure, the strip tries again when this changes, and when the scene is entered. */
  requestKey: number
}

function Strip({ scene, requestKey }: Props) {
  const { value: best, failure, load } = useLoaded(RankingService.getBestOf)
  const retry = () => {
    if (failure) load()
  }
  useSceneEvent(scene, 'onEnter', retry)
  useChange(requestKey, retry)

  if (failure) return <LoadFailed onRetry={load} />
  if (!best) return <Skeleton />
  return (
    <View style={styles.strip}>
      <Text accessibilityRole="header" style={[FontStyle.text_medium_21, styles.title]}>
        {best.isWeekly ? Strings.label_ranking_best_of_week : Strings.label_ranking_best_of_day}
      </Text>
      <Text style={[FontStyle.text_normal_14_ls16, styles.subtitle]}>{Strings.label_top_ranking}</Text>
      <FlatList
        horizontal
        data={best.list}
        renderItem={renderUser}
        keyExtractor={keyOf}
        ItemSeparatorComponent={Gap}
        initialNumToRender={5}
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.users}
      />
      <TouchableOpacityDebounced hitSlop={15} style={styles.all} onPress={navigateToRanking}>
        <Icon name="arrow-right2" size={scale(20)} color={Colors.blue} />
        <Text style={[FontStyle.text_medium_14, styles.blue]}>{Strings.label_see_all_rankings}</Text>
      </TouchableOpacityDebounced>
    </View>
  )
}

/** Shows the best users of the week or the day, loaded once. Its space is reserved, so the content below stays. */
export const WeeklyRankingBanner = memo((props: Props) => (
  <View style={styles.place}>
    <RenderDeferred>
      <Strip {...props} />
    </RenderDeferred>
  </View>
))

const styles = ScaledSheet.create({
  place: { minHeight: '216@s' }, // as high as the strip with its users
  strip: { flexGrow: 1, paddingVertical: '16@s', borderBottomWidth: 1, borderBottomColor: Colors.gray6 },
  title: { marginHorizontal: '16@s', color: Colors.charcoalGrey },
  subtitle: { marginHorizontal: '16@s', color: Colors.gray2 },
  users: { paddingHorizontal: '16@s', paddingVertical: '12@s' },
  gap: { width: '10@s' },
  all: { flexDirection: 'row', alignSelf: 'flex-start', alignItems: 'center', gap: '5@s', marginHorizontal: '16@s' },
  blue: { color: Colors.blue },

  box: { backgroundColor: Colors.gray6 },
  titleBox: { width: '80%', height: '20@s', marginHorizontal: '16@s' },
  circles: { flexDirection: 'row', gap: '10@s', marginTop: '36@s', marginHorizontal: '16@s' },
  circle: { width: '74@s', height: '74@s', borderRadius: '37@s' },
})
