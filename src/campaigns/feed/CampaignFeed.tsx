import { PureComponent } from 'react'
import {
  Animated,
  FlatList,
  type ListRenderItemInfo,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  View,
} from 'react-native'
import { CampaignCardFullWidth } from '@/campaign-detail/CampaignCardFullWidth'
import { InPauses } from '@/components/InPauses'
import { PlaceholderAnimated } from '@/components/PlaceholderAnimated'
import { RefreshControl } from '@/components/RefreshControl'
import { setOffsetCampaignsList } from '@/core/AppConstants'
import { GLOBAL_SESSION, withGlobal } from '@/core/GlobalState'
import { Strings } from '@/core/Strings'
import { setDarkStatusBarBackTransparent, setLightStatusBar } from '@/core/statusBar'
import { takeChange, whenChanged } from '@/navigation/changes'
import { showMessage } from '@/navigation/message'
import { Router } from '@/navigation/Router'
import type { SceneProps } from '@/navigation/SceneRoute'
import { forMembers } from '@/session/forMembers'
import { checkAdminUser, getCampaignsLocales } from '@/session/session'
import { UserDataStorage } from '@/session/UserDataStorage'
import { WeeklyRankingBanner } from '@/social-score/strip/WeeklyRankingBanner'
import { Colors } from '@/theme/Colors'
import { ScaledSheet } from '@/theme/scale'
import { baseNavbarHeight } from '@/theme/sizes'
import { type CampaignFeedSection, CampaignFeedService, type CampaignFeedTemplate } from '../CampaignFeedService'
import { showFrozenCredits } from '../frozenCredits'
import { FeedBar } from './FeedBar'
import { FeedRows } from './FeedRows'
import { FeedSection, isKnownSize } from './FeedSection'
import { takeFirstFeed } from './firstFeed'

interface Props extends SceneProps {
  title?: string
  canCreate: boolean
}

interface State {
  feed: CampaignFeedTemplate | null
  /** New with each feed that has arrived: every row loads again. */
  requestKey: number
}

/** Scrolled further, the bar is white. */
const BAR_OVER_PICTURE = 100
/** So much earlier than it is drawn a row asks for its campaigns. */
const ROWS_AHEAD = 5
// The sheet calls back before it leaves its scene.
const SHEET_LEAVES = 200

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

/** The tab that opens the app: campaigns, in the order and size that the service wants them. */
class Feed extends PureComponent<Props, State> {
  private first = takeFirstFeed()
  state: State = { feed: this.first.arrived?.template ? this.first.arrived : null, requestKey: 0 }
  private turn = 0
  private unfollow?: () => void
  private headerIsOpaque = false
  private headerBackgroundOpacity = new Animated.Value(0)
  private rows = new FeedRows(this.state.feed?.id ?? 0)

  componentDidMount() {
    this.props.scene.onEnter(this.enter)
    this.unfollow = whenChanged('campaignsList', this.reload)
    if (!this.state.feed) this.loadTemplate(false, this.first.request ?? undefined)
    setDarkStatusBarBackTransparent()
    const frozen = UserDataStorage.unfreezeCreditsData
    UserDataStorage.unfreezeCreditsData = null
    if (frozen) showFrozenCredits(frozen)
  }

  componentWillUnmount() {
    this.unfollow?.()
    this.turn++
  }

  private enter = () => {
    if (this.headerIsOpaque) setDarkStatusBarBackTransparent()
    else setLightStatusBar()
    if (this.state.feed && takeChange('campaignsList')) this.reload()
  }

  private reload = () => this.loadTemplate(true)

  private async loadTemplate(isReload: boolean, request = CampaignFeedService.requestTemplate()) {
    const turn = ++this.turn
    const feed = await request.catch(() => null)
    if (turn !== this.turn) return
    if (feed?.template) this.show(feed)
    // The skeleton of a first load that failed can be pulled down to try again.
    else if (!feed && isReload) showMessage({ title: Strings.label_error, message: Strings.message_error_try_again })
  }

  private show(feed: CampaignFeedTemplate) {
    if (feed.id !== this.state.feed?.id) {
      // Another feed starts anew, at its top.
      this.rows = new FeedRows(feed.id)
      this.scrolledTo(0)
    }
    this.setState(({ requestKey }) => ({ feed, requestKey: requestKey + 1 }))
  }

  private handleScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    this.scrolledTo(nativeEvent.contentOffset.y)

  private scrolledTo(y: number) {
    this.setHeaderOpaque(y > BAR_OVER_PICTURE)
    setOffsetCampaignsList(y)
  }

  private setHeaderOpaque(isOpaque: boolean) {
    if (isOpaque === this.headerIsOpaque) return
    this.headerIsOpaque = isOpaque
    // Colours can't run on the phone's animation thread.
    const fade = { toValue: isOpaque ? 1 : 0, duration: 100, useNativeDriver: false }
    Animated.timing(this.headerBackgroundOpacity, fade).start()
    if (isOpaque) setDarkStatusBarBackTransparent()
    else setLightStatusBar()
  }

  private createCampaign = () => forMembers(() => Router.push('campaignCreationStart'))

  private search = () => forMembers(() => Router.push('searchView'))

  private selectWizardLocale = () => {
    const openList = (locale: string) => Router.push('campaignWizardList', { locale })
    const blocks = getCampaignsLocales()?.map((locale) => [
      {
        type: 1 as const,
        name: `${Strings.label_wizard} ${locale}`,
        callback: () => setTimeout(openList, SHEET_LEAVES, locale),
      },
    ])
    if (blocks) Router.push('actionsheetmenu', { blocks })
  }

  private refreshControl = (
    <RefreshControl refreshing={false} onRefresh={this.reload} progressViewOffset={baseNavbarHeight} />
  )

  private renderSection = ({ item, index }: ListRenderItemInfo<CampaignFeedSection>) => {
    const { feed, requestKey } = this.state
    if (!feed || !isKnownSize(item)) return null
    const later = feed.template?.sections?.[index + ROWS_AHEAD]
    return (
      <FeedSection
        {...item}
        templateId={feed.id}
        requestKey={requestKey}
        rows={this.rows}
        laterId={later && isKnownSize(later) ? later.id : undefined}
      />
    )
  }

  render() {
    const { feed, requestKey } = this.state
    if (!feed?.template) return <Skeleton refreshControl={this.refreshControl} />
    const { headerCampaign, sections } = feed.template
    return (
      <View style={styles.page}>
        <FeedBar
          title={this.props.title ?? Strings.title_explore}
          opacity={this.headerBackgroundOpacity}
          hasShadow={this.headerIsOpaque}
          onCreate={this.props.canCreate ? this.createCampaign : undefined}
          onWizard={checkAdminUser() ? this.selectWizardLocale : undefined}
          onSearch={this.search}
        />
        <FlatList
          key={feed.id}
          data={sections ?? []}
          extraData={requestKey}
          renderItem={this.renderSection}
          keyExtractor={keyOf}
          ListHeaderComponent={
            <>
              <CampaignCardFullWidth {...headerCampaign} campaign={headerCampaign ?? undefined} />
              <InPauses placeholder={null}>
                <WeeklyRankingBanner />
              </InPauses>
            </>
          }
          initialNumToRender={2}
          maxToRenderPerBatch={1}
          windowSize={7}
          onScroll={this.handleScroll}
          scrollEventThrottle={40}
          showsVerticalScrollIndicator={false}
          refreshControl={this.refreshControl}
          contentContainerStyle={styles.content}
        />
      </View>
    )
  }
}

export const CampaignFeed = withGlobal((get) => ({
  canCreate: !!get(GLOBAL_SESSION)?.canCreateCampaigns,
}))(Feed)

const styles = ScaledSheet.create({
  page: { flex: 1, backgroundColor: Colors.white },
  content: { paddingBottom: 20, backgroundColor: Colors.white },
  box: { width: '100%', backgroundColor: Colors.gray6 },
  headerBox: { height: '280@s' },
  boxes: { paddingHorizontal: 10 },
  rowBox: { height: 130, marginTop: 20 },
})
