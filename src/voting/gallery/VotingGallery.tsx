import { type ComponentType, useEffect, useRef, useState } from 'react'
import { Animated, View } from 'react-native'
import { campaignPhotos } from '@/campaign-detail/campaignPhotos'
import type { CampaignRecord } from '@/campaigns/records'
import { Pager, type PagerHandle } from '@/components/Pager'
import { SceneHeader } from '@/components/SceneHeader'
import { isLoggedIn } from '@/core/GlobalState'
import { useInstance, useStateOf } from '@/core/Model'
import { setLightStatusBar } from '@/core/statusBar'
import { useTimeouts } from '@/core/useTimeouts'
import type { GalleryParams } from '@/navigation/openers'
import type { SceneProps } from '@/navigation/SceneRoute'
import { useSceneEvent } from '@/navigation/useSceneEvent'
import { galleryItems } from '@/photos/gallery/galleryItems'
import { PhotoService } from '@/photos/PhotoService'
import type { PhotoItemRecord } from '@/photos/records'
import { Colors } from '@/theme/Colors'
import type { GlyphName } from '@/theme/Icon'
import { ScaledSheet } from '@/theme/scale'
import { checkAndOpenChallenge2Tour } from '@/voting/challengeTour'
import { NextPage } from '../NextPage'
import { SwipedItems } from '../SwipedItems'
import { GalleryPanel } from './GalleryPanel'
import { NoMorePhotosItem } from './NoMorePhotosItem'

/** A gallery is a scene, or a page of the challenges feed. */
export interface VotingGalleryProps extends GalleryParams, Partial<SceneProps> {
  /** It is a page of the feed, which has its own close button. */
  noHeader?: boolean
  /** Whether that page is on the screen. */
  isFocused?: boolean
}

/** The props of a gallery's pages. */
export interface GalleryPageProps {
  item: PhotoItemRecord
  campaign: CampaignRecord
  index: number
  /** The gallery's scroll position in pages: 1.5 is halfway between the second and the third page. */
  position: Animated.Value
  /** The gallery has scrolled to this page. */
  isShown: boolean
  /** The gallery is on the screen, and nothing covers it. */
  isActive: boolean
  noHeader?: boolean
  /** Called after the viewer has voted. */
  toggleVoteSuccessCallback?: (photoId: number) => void
}

interface Props extends VotingGalleryProps {
  Page: ComponentType<GalleryPageProps>
  /** The title while authors are anonymous. */
  randomTitle: string
  /** Shown after the last photo or video. */
  end: { glyph: GlyphName; text: string }
  /** Shows a campaign's best photos or videos before the others. */
  hasTop: boolean
  /** A vote moves on to the next page. */
  movesOnAfterVote?: boolean
  /** Whether to send the service what the viewer has seen. */
  reportsSeen: (campaign: CampaignRecord) => boolean
}

/** Loads more when fewer pages than this are left. */
const AHEAD = 4
/** Milliseconds in which a vote is visible before the next photo comes. */
const AFTER_VOTE = 600

const idOf = ({ photo }: PhotoItemRecord) => photo.id

const isRandomStep = (campaign?: CampaignRecord) =>
  !!campaign?.isChallengeVersion2 && !!campaign.hasStartedRandomRanking

function itemsOf(params: GalleryParams, hasTop: boolean, setTitle: (title: string) => void) {
  const { campaign, paginator, photos, photoId } = params
  return campaign && !paginator && !photos && photoId === undefined
    ? campaignPhotos(campaign.id, undefined, hasTop)
    : galleryItems(params, setTitle)
}

/** The common part of the photo and the video gallery: full-screen pages, a swipe up shows the next one. */
export function VotingGallery({ Page, randomTitle, end, hasTop, movesOnAfterVote, reportsSeen, ...params }: Props) {
  const { photoId, selectedIndex = 0, paginator, scene, noHeader, isFocused } = params
  const [title, setTitle] = useState(params.title)
  const entries = useInstance(
    () =>
      new SwipedItems<PhotoItemRecord>(itemsOf(params, hasTop, setTitle), {
        idOf,
        shown: selectedIndex,
        ahead: AHEAD,
        ownsSource: !paginator,
      }),
  )
  const { items, hasMore, failure, shown } = useStateOf(entries)
  const campaign = photoId === undefined ? params.campaign : items?.[0]?.campaign
  const [isInSight, setInSight] = useState(false)
  const [position] = useState(() => new Animated.Value(selectedIndex))
  const pager = useRef<PagerHandle>(null)
  const after = useTimeouts()

  useSceneEvent(scene, 'onEnter', setLightStatusBar)
  useSceneEvent(scene, 'onVisibleChange', setInSight)
  useEffect(() => entries.follow(), [entries])

  const hasTour = !!items && !noHeader && isRandomStep(campaign)
  useEffect(() => {
    if (hasTour) checkAndOpenChallenge2Tour()
  }, [hasTour])

  const show = (index: number) => {
    const previous = items?.[shown]
    entries.show(index)
    if (!previous || !campaign || !isLoggedIn() || !reportsSeen(campaign)) return
    PhotoService.storePhotosView(campaign.id, previous.photo.id).catch(() => {}) // then it is shown once more
  }

  const moveOn = (votedId: number) =>
    after(() => {
      const { items, shown } = entries.state
      if (items?.[shown]?.photo.id === votedId && pager.current?.isAtRest()) pager.current.scrollTo(shown + 1)
    }, AFTER_VOTE)

  /** Makes the service forget what the viewer has seen, so that it sends everything again. */
  const restart = async () => {
    if (!campaign) return
    try {
      if (isLoggedIn()) await PhotoService.deletePhotosViews(campaign.id)
    } catch {
      return // the button can be pressed again
    }
    if (await entries.restart()) pager.current?.scrollTo(0, false)
  }

  return (
    <View style={styles.gallery}>
      <Pager ref={pager} initialPage={shown} position={position} onShow={show}>
        {items?.map((item, index) => (
          <Page
            key={item.photo.id}
            item={item}
            campaign={params.campaign ?? item.campaign}
            index={index}
            position={position}
            isShown={index === shown}
            isActive={scene ? isInSight : !!isFocused}
            noHeader={noHeader}
            toggleVoteSuccessCallback={movesOnAfterVote ? moveOn : undefined}
          />
        ))}
        <View key="end" style={styles.end}>
          {hasMore ? (
            <NextPage failure={failure} onRetry={entries.loadMore} />
          ) : photoId === undefined && isRandomStep(campaign) ? (
            <NoMorePhotosItem onPressCallback={restart} />
          ) : (
            <GalleryPanel {...end} />
          )}
        </View>
      </Pager>
      {!noHeader && (
        <SceneHeader
          overPicture
          title={campaign?.hasStartedRandomRanking ? randomTitle : title}
          onBack={scene?.leave}
        />
      )}
    </View>
  )
}

const styles = ScaledSheet.create({
  gallery: { flex: 1, backgroundColor: Colors.totalBlack },
  end: { flex: 1, alignItems: 'center', justifyContent: 'center' },
})
