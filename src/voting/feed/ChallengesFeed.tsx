import { useEffect, useState } from 'react'
import { Animated, View } from 'react-native'
import type { PagedItems } from '@/api/PagedItems'
import swipeLeft from '@/assets/Swipe-left.webp'
import swipeUp from '@/assets/swipe-up.webp'
import vote from '@/assets/Vote.webp'
import { GlyphButton } from '@/components/GlyphButton'
import { Pager } from '@/components/Pager'
import { SceneHeader } from '@/components/SceneHeader'
import { isLoggedIn } from '@/core/GlobalState'
import { useInstance, useStateOf } from '@/core/Model'
import { Strings } from '@/core/Strings'
import { setLightStatusBar } from '@/core/statusBar'
import { useTimeouts } from '@/core/useTimeouts'
import { Router } from '@/navigation/Router'
import type { SceneProps } from '@/navigation/SceneRoute'
import { useSceneEvent } from '@/navigation/useSceneEvent'
import type { ChallengeSliderItem } from '@/photos/records'
import { Gradient } from '@/platform/Gradient'
import { UserDataStorage } from '@/session/UserDataStorage'
import { Colors } from '@/theme/Colors'
import { ScaledSheet, scale } from '@/theme/scale'
import { PaddingFromTop } from '@/theme/sizes'
import { NextPage } from '../NextPage'
import { SwipedItems } from '../SwipedItems'
import { ChallengeChip } from './ChallengeChip'
import { ChallengesFeedItem } from './ChallengesFeedItem'

export interface ChallengesFeedParams {
  selectedIndex: number
  /** The list of the previous screen. Pages loaded here appear there too. */
  paginator: PagedItems<ChallengeSliderItem>
}

/** Loads more when fewer pages than this are left. */
const AHEAD = 3
/** Titles rendered on each side: two, because a quick second swipe can begin before the first has ended. */
const CHIPS_BESIDE = 2
const TOUR_WAIT = 500

const homeTourSteps = [
  { title: Strings.title_home_tour_1, text: Strings.text_home_tour_1, image: vote },
  { title: Strings.title_home_tour_2, text: Strings.text_home_tour_2, image: swipeUp },
  { title: Strings.title_home_tour_3, text: Strings.text_home_tour_3, image: swipeLeft },
]

const idOf = ({ id }: ChallengeSliderItem) => id

// A user who has already left the feed sees the tour next time.
function openTour() {
  if (Router.currentScene === 'challengesFeed')
    Router.push('tour', { asyncStorageKey: 'notShowHomeTour', steps: homeTourSteps })
}

/** The challenges, one page each, with their photos to vote for. */
export function ChallengesFeed({ selectedIndex, paginator, scene }: ChallengesFeedParams & SceneProps) {
  const challenges = useInstance(() => new SwipedItems(paginator, { idOf, shown: selectedIndex, ahead: AHEAD }))
  const { items, hasMore, failure, shown } = useStateOf(challenges)
  const [isInSight, setInSight] = useState(false)
  const [position] = useState(() => new Animated.Value(selectedIndex))
  const after = useTimeouts()

  useSceneEvent(scene, 'onEnter', setLightStatusBar)
  useSceneEvent(scene, 'onVisibleChange', setInSight)
  useEffect(() => challenges.follow(), [challenges])
  useEffect(() => {
    if (isLoggedIn() && !UserDataStorage.getData()?.notShowHomeTour) after(openTour, TOUR_WAIT)
  }, [after])

  return (
    <View style={styles.feed}>
      <Pager horizontal initialPage={shown} position={position} onPage={challenges.show}>
        {items?.map((item, index) => (
          <ChallengesFeedItem key={item.id} item={item} isViewable={isInSight && index === shown} />
        ))}
        {hasMore && (
          <View key="next" style={styles.next}>
            <NextPage failure={failure} onRetry={challenges.loadMore} />
          </View>
        )}
      </Pager>
      <SceneHeader overPicture left={null} style={styles.header}>
        <GlyphButton name="exit" size={scale(17)} color={Colors.white} onPress={scene.leave} />
      </SceneHeader>
      <View style={styles.chips}>
        {items?.map(
          (item, index) =>
            Math.abs(index - shown) <= CHIPS_BESIDE && (
              <ChallengeChip key={item.id} item={item} index={index} position={position} isShown={index === shown} />
            ),
        )}
      </View>
      <Gradient pointerEvents="none" colors={[Colors.transparent, Colors.totalBlack_o4]} style={styles.bottom} />
    </View>
  )
}

const styles = ScaledSheet.create({
  feed: { flex: 1, backgroundColor: Colors.totalBlack },
  next: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  header: { alignItems: 'flex-start', height: PaddingFromTop + scale(75) },
  chips: { position: 'absolute', top: PaddingFromTop + scale(8), width: '100%', zIndex: 10, pointerEvents: 'box-none' },
  bottom: { position: 'absolute', bottom: 0, left: 0, right: 0, height: '45@s' },
})
