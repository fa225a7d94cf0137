import { type ComponentType, createRef, PureComponent } from 'react'
import { Animated, View } from 'react-native'
import type { PagedItems, PagedState } from '@/api/PagedItems'
import { campaignPhotos } from '@/campaign-detail/campaignPhotos'
import type { CampaignRecord } from '@/campaigns/records'
import { Pager, type PagerHandle } from '@/components/Pager'
import { SceneHeader } from '@/components/SceneHeader'
import { isLoggedIn } from '@/core/GlobalState'
import { setLightStatusBar } from '@/core/statusBar'
import type { GalleryParams } from '@/navigation/openers'
import type { SceneProps } from '@/navigation/SceneRoute'
import { galleryItems } from '@/photos/gallery/galleryItems'
import { PhotoService } from '@/photos/PhotosService'
import type { PhotoItemRecord } from '@/photos/records'
import { Colors } from '@/theme/Colors'
import type { GlyphName } from '@/theme/Icon'
import { ScaledSheet } from '@/theme/scale'
import { checkAndOpenChallenge2Tour } from '@/voting/challengeTour'
import { NextPage } from '../NextPage'
import { withNews } from '../withNews'
import { GalleryPanel } from './GalleryPanel'
import { NoMorePhotosItem } from './NoMorePhotosItem'

/** As a scene, or as a page of the challenges feed. */
export interface VotingGalleryProps extends GalleryParams, Partial<SceneProps> {
  /** A page of the feed, which has the way out. */
  noHeader?: boolean
  /** Whether that page is in sight. */
  isFocused?: boolean
}

/** What a page of a gallery gets. */
export interface GalleryPageProps {
  item: PhotoItemRecord
  campaign: CampaignRecord
  index: number
  /** Of the gallery: 1.5 is half way from the second to the third page. */
  position: Animated.Value
  /** It is the gallery's page on the screen. */
  isShown: boolean
  /** The gallery is in sight, with nothing over it. */
  isActive: boolean
  noHeader?: boolean
  /** The entry got the viewer's vote. */
  toggleVoteSuccessCallback?: (photoId: number) => void
}

interface Props extends VotingGalleryProps {
  Page: ComponentType<GalleryPageProps>
  /** While authors are anonymous. */
  randomTitle: string
  /** Behind the last entry. */
  end: { glyph: GlyphName; text: string }
  /** A campaign's best entries are shown before the others. */
  hasTop: boolean
  /** A vote brings the next entry. */
  goesOn?: boolean
  /** Whether the service wants to know what the viewer has seen. */
  marksSeen: (campaign: CampaignRecord) => boolean
}

interface State {
  photos: PagedState<PhotoItemRecord>
  title?: string | null
  /** The page on the screen; behind the last photo there is one more. */
  shown: number
  isInSight: boolean
}

/** Pages left when the next ones are asked for. */
const AHEAD = 4
/** So long a vote is seen before the next photo comes. */
const AFTER_VOTE = 600

const idOf = ({ photo }: PhotoItemRecord) => photo.id

const isRandomStep = (campaign?: CampaignRecord) =>
  !!campaign?.isChallengeVersion2 && !!campaign.hasStartedRandomRanking

/** What the galleries of videos and of photos have in common: one entry fills the screen, a swipe up brings the next. */
export class VotingGallery extends PureComponent<Props, State> {
  private items = this.findItems()
  state: State = {
    photos: this.items.state,
    title: this.props.title,
    shown: this.props.selectedIndex ?? 0,
    isInSight: false,
  }
  private pager = createRef<PagerHandle>()
  private position = new Animated.Value(this.state.shown)
  private unfollow?: () => void

  componentDidMount() {
    const { scene } = this.props
    scene?.onEnter(setLightStatusBar)
    scene?.onSight((isInSight) => this.setState({ isInSight }))
    this.unfollow = this.items.subscribe(this.follow)
    this.loadAhead()
    if (this.state.photos.items) this.greet()
  }

  componentDidUpdate(_: Props, { shown, photos }: State) {
    if (!photos.items && this.state.photos.items) this.greet()
    const isNew = photos !== this.state.photos && !this.state.photos.failure
    if (isNew || shown !== this.state.shown) this.loadAhead()
  }

  componentWillUnmount() {
    this.unfollow?.()
    if (this.items !== this.props.paginator) this.items.stop()
  }

  private findItems(): PagedItems<PhotoItemRecord> {
    const { paginator, photos, photoId, campaign, hasTop } = this.props
    if (campaign && !paginator && !photos && photoId === undefined)
      return campaignPhotos(campaign.id, undefined, hasTop)
    return galleryItems(this.props, (title) => this.setState({ title }))
  }

  private greet() {
    if (isRandomStep(this.campaign) && !this.props.noHeader) checkAndOpenChallenge2Tour()
  }

  private get campaign() {
    const { campaign, photoId } = this.props
    return photoId === undefined ? campaign : this.state.photos.items?.[0]?.campaign
  }

  private loadAhead() {
    const { photos, shown } = this.state
    if (shown > (photos.items?.length ?? 0) - AHEAD) this.items.loadMore()
  }

  private follow = () => this.setState(({ photos }) => ({ photos: withNews(photos, this.items.state, idOf) }))

  private show = (shown: number) => {
    const { campaign } = this
    const left = this.state.photos.items?.[this.state.shown]
    this.setState({ shown })
    if (!left || !campaign || !isLoggedIn() || !this.props.marksSeen(campaign)) return
    PhotoService.storePhotosView(campaign.id, left.photo.id).catch(() => {}) // it comes once more another time
  }

  private goOn = (photoId: number) => {
    setTimeout(() => {
      const { shown, photos } = this.state
      const isStillThere = photos.items?.[shown]?.photo.id === photoId && this.pager.current?.isAtRest()
      if (isStillThere) this.pager.current?.scrollTo(shown + 1)
    }, AFTER_VOTE)
  }

  /** The service forgets what the viewer has seen, and sends it again. */
  private restartFromBeginning = async () => {
    const { campaign } = this
    if (!campaign) return
    try {
      if (isLoggedIn()) await PhotoService.deletePhotosViews(campaign.id)
    } catch {
      return // the button can be pressed again
    }
    if (await this.items.reload()) return
    this.setState({ photos: this.items.state, shown: 0 }, () => this.pager.current?.scrollTo(0, false))
  }

  private loadMore = () => this.items.loadMore()

  private renderEnd() {
    const { hasMore, failure } = this.state.photos
    if (hasMore) return <NextPage failure={failure} onRetry={this.loadMore} />
    if (this.props.photoId === undefined && isRandomStep(this.campaign))
      return <NoMorePhotosItem onPressCallback={this.restartFromBeginning} />
    return <GalleryPanel {...this.props.end} />
  }

  private renderPhoto = (item: PhotoItemRecord, index: number) => {
    const { Page, campaign, scene, isFocused, noHeader, goesOn } = this.props
    const { shown, isInSight } = this.state
    return (
      <Page
        key={item.photo.id}
        item={item}
        campaign={campaign ?? item.campaign}
        index={index}
        position={this.position}
        isShown={index === shown}
        isActive={scene ? isInSight : !!isFocused}
        noHeader={noHeader}
        toggleVoteSuccessCallback={goesOn ? this.goOn : undefined}
      />
    )
  }

  render() {
    const { noHeader, randomTitle, scene } = this.props
    const { photos, title, shown } = this.state
    return (
      <View style={styles.gallery}>
        <Pager ref={this.pager} initialPage={shown} position={this.position} onShow={this.show}>
          {photos.items?.map(this.renderPhoto)}
          <View key="end" style={styles.end}>
            {this.renderEnd()}
          </View>
        </Pager>
        {!noHeader && (
          <SceneHeader
            overPicture
            title={this.campaign?.hasStartedRandomRanking ? randomTitle : title}
            onBack={scene?.leave}
          />
        )}
      </View>
    )
  }
}

const styles = ScaledSheet.create({
  gallery: { flex: 1, backgroundColor: Colors.totalBlack },
  end: { flex: 1, alignItems: 'center', justifyContent: 'center' },
})
