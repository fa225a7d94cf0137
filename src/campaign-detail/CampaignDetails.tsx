/*
 * Shows one campaign from a ShownCampaign model. CampaignDetails creates and loads the model,
 * forwards the scene's events to it and chooses between the detail, a failure page and a
 * placeholder. Detail then draws a single paged list for both tabs: the selected tab decides the
 * rows and the cell renderer. Heights measured in the header go to HeaderLayout, whose thresholds
 * come back to pin the tabs, correct the position on a tab change and time the sticky button.
 */
import { useRef, useState } from 'react'
import {
  type FlatList,
  type ListRenderItemInfo,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  View,
} from 'react-native'
import type { CampaignOwnerRecord, CampaignRecord } from '@/campaigns/records'
import { LoadFailed } from '@/components/LoadFailed'
import { LoadFailedPage } from '@/components/LoadFailedPage'
import { PlaceholderAnimated } from '@/components/PlaceholderAnimated'
import { RetractableHeaderScrollable } from '@/components/RetractableHeaderScrollable'
import { SceneHeader } from '@/components/SceneHeader'
import { ShadowHeader } from '@/components/ShadowHeader'
import { useInstance, useStateOf } from '@/core/Model'
import { Strings } from '@/core/Strings'
import { useChange } from '@/core/useChange'
import { useOnMount } from '@/core/useOnMount'
import { useStableCallback } from '@/core/useStableCallback'
import { useReload } from '@/navigation/changes'
import { showLoadFailure } from '@/navigation/message'
import { showGallery } from '@/navigation/openers'
import { Router } from '@/navigation/Router'
import type { SceneProps } from '@/navigation/SceneRoute'
import { useSceneEvent } from '@/navigation/useSceneEvent'
import type { PhotoItemRecord } from '@/photos/records'
import { UserDataStorage } from '@/session/UserDataStorage'
import { ScaledSheet } from '@/theme/scale'
import { CampaignDetailsStyle as looks } from '@/theme/sheets/CampaignDetailsStyle'
import { PhotoEntrySize } from '@/theme/sizes'
import { CampaignDetailsPhoto } from './CampaignDetailsPhoto'
import { CampaignTabs } from './CampaignTabs'
import { HeaderLayout } from './HeaderLayout'
import { CampaignDetailsHeader } from './header/CampaignDetailsHeader'
import { NoPhotos } from './NoPhotos'
import { openFrozenRankingModalList } from './notices'
import { isBeingVoted } from './phases'
import { RankingCircleItem } from './RankingCircleItem'
import { listedPhotos, ShownCampaign, TAB_INDEX_PHOTOS, TAB_INDEX_RANKING } from './ShownCampaign'
import { StickyButton, type StickyButtonHandle } from './StickyButton'
import { StickyTimerButton } from './StickyTimerButton'

export interface CampaignDetailsParams {
  id: number
  /** Opened from an administrator's list of drafts. */
  isWizard?: boolean
}

/**
 * Indexed by a cell's position modulo 3, so the order and length must match the list's numColumns
 * of 3.
 */
const columns = ['first', 'middle', 'last'] as const

/** A campaign's detail: its description, buttons, photos and ranking. */
export function CampaignDetails({ id, isWizard, scene }: CampaignDetailsParams & SceneProps) {
  // Built with the first id only. When the id changes, switchTo passes the new one to this same
  // model.
  const shown = useInstance(() => new ShownCampaign(id, isWizard))
  const { campaign, owner, hasFailed } = useStateOf(shown)
  useOnMount(shown.load)
  useChange(id, () => shown.switchTo(id))
  useSceneEvent(scene, 'onVisibleChange', shown.setInSight)
  useSceneEvent(scene, 'onEnter', shown.retry)
  useReload(scene, 'campaignDetails', () => shown.restart())
  // The id is part of the key: with id 7 this listens to campaignDetails/7 and reloads, while the
  // general key above restarts the model.
  useReload(scene, `campaignDetails/${id}`, shown.reload)

  // Tested before hasFailed, so a failure while both records are present leaves the detail on
  // screen. The key remounts Detail for another campaign, which resets its measurements, scroll
  // offset and sticky flag.
  if (campaign && owner)
    return <Detail key={campaign.id} shown={shown} campaign={campaign} owner={owner} leave={scene.leave} />
  if (hasFailed)
    return (
      <>
        <SceneHeader onBack={scene.leave} />
        <LoadFailedPage onRetry={shown.load} />
      </>
    )
  return (
    <View style={looks.mainContainer}>
      <PlaceholderAnimated style={looks.placeholderHeader} />
      <PlaceholderAnimated style={looks.placeholderMainContainerInfo} />
      <SceneHeader overPicture onBack={scene.leave} />
    </View>
  )
}

interface Props {
  shown: ShownCampaign
  campaign: CampaignRecord
  owner: CampaignOwnerRecord
  leave: () => void
}

function Detail({ shown, campaign, owner, leave }: Props) {
  const state = useStateOf(shown)
  const { photos, topPhotos, tab, votesAreOver } = state
  // The paginator is a model with its own state, so it needs its own subscription besides the one
  // on shown.
  const { items, hasMore, failure } = useStateOf(photos)
  const rows = listedPhotos(state, items)
  // Created once per mount, so measurements survive rerenders. Until the header is measured,
  // pinnedFrom is Infinity.
  const [layout] = useState(() => new HeaderLayout())
  const { pinnedFrom } = useStateOf(layout)
  /** On an iPhone the list can be pulled beyond its top, but not beyond its end. */
  const [bounces, setBounces] = useState(true)
  const list = useRef<FlatList<PhotoItemRecord>>(null)
  const sticky = useRef<StickyButtonHandle>(null)
  // Kept in refs, like the offset below, because they change during scrolling and nothing rendered
  // reads them.
  const isStickyShown = useRef(false)
  const offset = useRef(0)

  // Match campaigns go to the voting scene, by way of the tour unless the user's data says to skip
  // it; absent user data also leads to the tour. Other campaigns vote in the gallery.
  const vote = useStableCallback(() => {
    if (campaign.isMatch) {
      Router.push(UserDataStorage.getData()?.notShowMatchTour ? 'matchVoting' : 'matchVotingTour', { campaign })
    } else showGallery({ campaign }, campaign.mediaType, true)
  })

  // The index counts the top photos first and the grid's photos after them, since the header's top
  // photos use this callback too.
  const openPhoto = useStableCallback((selectedIndex: number) => {
    const isVoted = !!campaign.isChallengeVersion2 && !campaign.hasStartedRanking
    showGallery(
      { title: Strings.title_ranking, selectedIndex, paginator: photos, campaign, isDetailCampaign: true },
      campaign.mediaType,
      isVoted,
    )
    openFrozenRankingModalList(campaign)
  })

  // Otherwise, after scrolling far down, the other tab's list would open somewhere in its middle.
  useChange(tab, () => {
    // Before the header is measured this never scrolls, as no offset exceeds Infinity. Lists above
    // the pinning point stay where they are.
    if (offset.current > pinnedFrom) list.current?.scrollToOffset({ offset: pinnedFrom, animated: false })
  })

  const handleScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { y } = nativeEvent.contentOffset
    // Must be computed before offset is overwritten below, as it compares with the previous
    // position.
    const isDown = y > offset.current
    // The browser repeats the last position when the scroll ends.
    if (y === offset.current) return
    offset.current = y
    // Between 10 and 50 the former value is kept, so the setting doesn't flicker near the top.
    // Scrolling 0, 30, 60 gives true, true, false; going back through 30 it stays false, and at 5
    // it is true again.
    setBounces((bounces) => y < 10 || (y <= 50 && bounces))
    // Shows the button only on the way down in the ranking, but the first upward move hides it in
    // either tab. The flag limits show and hide to one call per change. For version 2 challenges
    // no StickyButton is mounted, so the ref is null and the calls do nothing.
    if (isDown && y > layout.stickyFrom && !isStickyShown.current && tab === TAB_INDEX_RANKING) {
      isStickyShown.current = true
      sticky.current?.show()
    } else if (!isDown && isStickyShown.current) {
      isStickyShown.current = false
      sticky.current?.hide()
    }
  }

  // Shifts the index past the top photos: with 3 of them, grid cell 5 opens gallery index 8, and
  // as 5 % 3 is 2 it is the last in its row.
  const renderPhoto = ({ item, index }: ListRenderItemInfo<PhotoItemRecord>) => (
    <CampaignDetailsPhoto
      item={item}
      campaign={campaign}
      size={PhotoEntrySize}
      isLastItem={index % 3 === 2}
      index={index + topPhotos.length}
      onPress={openPhoto}
    />
  )
  // Entries without a user draw no cell content. Index 4 gives column 'middle' and is outside the
  // first row. The trim removes the stray space when one of the two names is missing.
  const renderUser = ({ item: { photo, user }, index }: ListRenderItemInfo<PhotoItemRecord>) =>
    user && (
      <RankingCircleItem
        id={user.id}
        picture={user.picture}
        name={user.name}
        full_name={`${user.firstname ?? ''} ${user.lastname ?? ''}`.trim()}
        challengeRanking={photo.challengeRanking}
        challengeStars={photo.challengeStars}
        isChallenge={campaign.isChallenge}
        type={columns[index % 3] ?? 'last'}
        isFirstRow={index < 3}
      />
    )

  // The header's measured height returns as headerHeight through pinnedFrom, so the tabs pin
  // correctly only if measureHeader stays on the view that wraps the whole header.
  return (
    <View style={looks.mainContainer}>
      <RetractableHeaderScrollable
        scrollableType="pagedList"
        listRef={list}
        navHeaderHeight={0}
        headerHeight={pinnedFrom}
        stickyHeaderComponent={() => (
          <>
            <CampaignTabs shown={shown} />
            {campaign.hasStartedRanking && <ShadowHeader style={styles.shadow} />}
          </>
        )}
        maintainStickyHeaderOnTabChange
        onScroll={handleScroll}
        headerComponent={
          <View onLayout={layout.measureHeader}>
            <CampaignDetailsHeader
              shown={shown}
              campaign={campaign}
              owner={owner}
              hasPhotos={!!rows?.length}
              noMorePhotos={!hasMore}
              layout={layout}
              onPressTopPhoto={openPhoto}
              onPressVote={vote}
              leave={leave}
            />
          </View>
        }
        scrollableProps={{
          testID: 'campaign-photos',
          items: photos,
          rows,
          numColumns: 3,
          renderItem: tab === TAB_INDEX_PHOTOS ? renderPhoto : renderUser,
          initialNumToRender: 6,
          maxToRenderPerBatch: 15,
          scrollEventThrottle: 16,
          bounces,
          onRefresh: shown.reload,
          onFailure: showLoadFailure,
          reportsFirstFailure: true,
          end: <View style={styles.end} />,
          empty: (
            <>
              {/* The list says this itself, unless its rows are null. */}
              {!!failure && !items && <LoadFailed onRetry={photos.loadMore} />}
              <NoPhotos
                campaign={campaign}
                isRanking={tab === TAB_INDEX_RANKING}
                votesAreOver={votesAreOver}
                onPressVote={vote}
              />
            </>
          ),
        }}
      />
      {!campaign.isChallengeVersion2 && <StickyButton ref={sticky} campaign={campaign} onPressVote={vote} />}
      {campaign.isChallengeVersion2 && isBeingVoted(campaign) && (
        <StickyTimerButton timer={campaign.enableRankingAt} text={Strings.label_vote} onPress={vote} />
      )}
    </View>
  )
}

const styles = ScaledSheet.create({
  shadow: { top: '100%' },
  end: { height: '20@s' },
})
