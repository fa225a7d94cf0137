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

/** Pages left when the next ones are asked for. */
const AHEAD = 4
/** So long a vote is seen before the next photo comes. */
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

/** What the galleries of videos and of photos have in common: one entry fills the screen, a swipe up brings the next. */
export function VotingGallery({ Page, randomTitle, end, hasTop, goesOn, marksSeen, ...params }: Props) {
  const { photoId, selectedIndex = 0, paginator, scene, noHeader, isFocused } = params
  const [title, setTitle] = useState(params.title)
  const entries = useInstance(
    () =>
      new SwipedItems<PhotoItemRecord>(itemsOf(params, hasTop, setTitle), {
        idOf,
        shown: selectedIndex,
        ahead: AHEAD,
        isOwn: !paginator,
      }),
  )
  const { items, hasMore, failure, shown } = useStateOf(entries)
  const campaign = photoId === undefined ? params.campaign : items?.[0]?.campaign
  const [isInSight, setInSight] = useState(false)
  const [position] = useState(() => new Animated.Value(selectedIndex))
  const pager = useRef<PagerHandle>(null)
  const after = useTimeouts()

  useSceneEvent(scene, 'onEnter', setLightStatusBar)
  useSceneEvent(scene, 'onSight', setInSight)
  useEffect(() => entries.follow(), [entries])

  const hasTour = !!items && !noHeader && isRandomStep(campaign)
  useEffect(() => {
    if (hasTour) checkAndOpenChallenge2Tour()
  }, [hasTour])

  const show = (index: number) => {
    const left = items?.[shown]
    entries.show(index)
    if (!left || !campaign || !isLoggedIn() || !marksSeen(campaign)) return
    PhotoService.storePhotosView(campaign.id, left.photo.id).catch(() => {}) // it comes once more another time
  }

  const goOn = (votedId: number) =>
    after(() => {
      const { items, shown } = entries.state
      if (items?.[shown]?.photo.id === votedId && pager.current?.isAtRest()) pager.current.scrollTo(shown + 1)
    }, AFTER_VOTE)

  /** The service forgets what the viewer has seen, and sends it again. */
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
            toggleVoteSuccessCallback={goesOn ? goOn : undefined}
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
