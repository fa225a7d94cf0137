import { useEffect, useState } from 'react'
import { FlatList, type ListRenderItemInfo, ScrollView, View } from 'react-native'
import { CampaignCardFullWidth } from '@/campaign-detail/CampaignCardFullWidth'
import { LoadFailedPage } from '@/components/LoadFailedPage'
import { PlaceholderAnimated } from '@/components/PlaceholderAnimated'
import { RefreshControl } from '@/components/RefreshControl'
import { setOffsetCampaignsList } from '@/core/AppConstants'
import { GLOBAL_SESSION, useGlobals } from '@/core/GlobalState'
import { useInstance, useStateOf } from '@/core/Model'
import { Strings } from '@/core/Strings'
import { setDarkStatusBar } from '@/core/statusBar'
import { useChange } from '@/core/useChange'
import { useOnMount } from '@/core/useOnMount'
import { consumeChange, whenChanged } from '@/navigation/changes'
import { Router } from '@/navigation/Router'
import type { SceneProps } from '@/navigation/SceneRoute'
import { useSceneEvent } from '@/navigation/useSceneEvent'
import { requireSignIn } from '@/session/requireSignIn'
import { checkAdminUser, getCampaignsLocales } from '@/session/session'
import { UserDataStorage } from '@/session/UserDataStorage'
import { WeeklyRankingBanner } from '@/social-score/strip/WeeklyRankingBanner'
import { Colors } from '@/theme/Colors'
import { ScaledSheet } from '@/theme/scale'
import { baseNavbarHeight } from '@/theme/sizes'
import type { CampaignFeedSection } from '../CampaignFeedService'
import { showFrozenCredits } from '../frozenCredits'
import { BarFade } from './BarFade'
import { ExploreFeed } from './ExploreFeed'
import { FeedBar } from './FeedBar'
import { FeedSection, isKnownSize } from './FeedSection'

/** A row's campaigns are requested this many rows before it is rendered. */
const ROWS_AHEAD = 5
/** The action sheet calls back before it has closed: wait this many milliseconds before opening the next scene. */
const SHEET_DELAY = 200

const keyOf = ({ id }: CampaignFeedSection, index: number) => `${index}-${id}`

const Skeleton = ({ refreshControl }: { refreshControl: React.ReactElement }) => (
  <ScrollView style={styles.page} refreshControl={refreshControl as never}>
    <PlaceholderAnimated style={[styles.box, styles.headerBox]} />
    <View style={styles.boxes}>
      {[0, 1, 2].map((place) => (
        <PlaceholderAnimated key={place} style={[styles.box, styles.rowBox]} />
      ))}
    </View>
  </ScrollView>
)

const createCampaign = () => requireSignIn(() => Router.push('campaignCreationStart'))

const search = () => requireSignIn(() => Router.push('searchView'))

function selectWizardLocale() {
  const openList = (locale: string) => Router.push('campaignWizardList', { locale })
  const blocks = getCampaignsLocales()?.map((locale) => [
    {
      type: 1 as const,
      name: `${Strings.label_wizard} ${locale}`,
      callback: () => setTimeout(openList, SHEET_DELAY, locale),
    },
  ])
  if (blocks) Router.push('actionsheetmenu', { blocks })
}

/** The app's first tab: campaigns, in the order and sizes that the service sets. */
export function CampaignFeed({ title = Strings.title_explore, scene }: { title?: string } & SceneProps) {
  const explore = useInstance(() => new ExploreFeed())
  const { feed, hasFailed, requestKey, rows } = useStateOf(explore)
  const canCreate = useGlobals((get) => !!get(GLOBAL_SESSION)?.canCreateCampaigns)
  const [bar] = useState(() => new BarFade())

  const scrolledTo = (y: number) => {
    bar.follow(y)
    setOffsetCampaignsList(y)
  }
  // A different feed starts at its top.
  useChange(feed?.id, () => scrolledTo(0))

  useOnMount(() => {
    explore.start()
    const frozen = UserDataStorage.unfreezeCreditsData
    UserDataStorage.unfreezeCreditsData = null
    if (frozen) showFrozenCredits(frozen)
  })
  // This also works without a feed: the first request may have failed.
  useEffect(() => whenChanged('campaignsList', explore.reload), [explore])
  // The bar expects a picture below it. The page of a failed feed is white.
  const showStatusBar = () => (hasFailed ? setDarkStatusBar() : bar.showStatusBar())
  useChange(hasFailed, () => {
    if (Router.currentScene === '_campaignsList') showStatusBar()
  })
  useSceneEvent(scene, 'onEnter', () => {
    showStatusBar()
    if (feed && consumeChange('campaignsList')) explore.reload()
    else explore.retry()
  })

  const refreshControl = (
    <RefreshControl refreshing={false} onRefresh={explore.reload} progressViewOffset={baseNavbarHeight} />
  )
  if (hasFailed) return <LoadFailedPage onRetry={explore.reload} refreshControl={refreshControl} />
  if (!feed?.template) return <Skeleton refreshControl={refreshControl} />
  const { headerCampaign, sections } = feed.template

  const renderSection = ({ item, index }: ListRenderItemInfo<CampaignFeedSection>) => {
    if (!isKnownSize(item)) return null
    const later = sections?.[index + ROWS_AHEAD]
    return (
      <FeedSection
        {...item}
        templateId={feed.id}
        requestKey={requestKey}
        rows={rows}
        laterId={later && isKnownSize(later) ? later.id : undefined}
      />
    )
  }
  return (
    <View style={styles.page}>
      <FeedBar
        title={title}
        opacity={bar.opacity}
        hasShadow={bar.isOpaque} // only updated on a rerender: the shadow doesn't follow the fade
        onCreate={canCreate ? createCampaign : undefined}
        onWizard={checkAdminUser() ? selectWizardLocale : undefined}
        onSearch={search}
      />
      <FlatList
        key={feed.id}
        data={sections ?? []}
        extraData={requestKey}
        renderItem={renderSection}
        keyExtractor={keyOf}
        ListHeaderComponent={
          <>
            <CampaignCardFullWidth {...headerCampaign} campaign={headerCampaign ?? undefined} />
            <WeeklyRankingBanner scene={scene} requestKey={requestKey} />
          </>
        }
        initialNumToRender={2}
        maxToRenderPerBatch={1}
        windowSize={7}
        onScroll={({ nativeEvent }) => scrolledTo(nativeEvent.contentOffset.y)}
        scrollEventThrottle={40}
        showsVerticalScrollIndicator={false}
        refreshControl={refreshControl}
        contentContainerStyle={styles.content}
      />
    </View>
  )
}

const styles = ScaledSheet.create({
  page: { flex: 1, backgroundColor: Colors.white },
  content: { paddingBottom: 20, backgroundColor: Colors.white },
  box: { width: '100%', backgroundColor: Colors.gray6 },
  headerBox: { height: '280@s' },
  boxes: { paddingHorizontal: 10 },
  rowBox: { height: 130, marginTop: 20 },
})
