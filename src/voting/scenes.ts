import type { PagedItems } from '@/api/PagedItems'
import type { GalleryParams } from '@/core/openers'
import type { SceneRoute } from '@/navigation/SceneRoute'
import type { ChallengeSliderItem } from '@/photos/records'
import type { MatchVotingParams } from './match/MatchVoting'

export interface VotingScenes {
  /** With the opener's own list, which goes on loading for both. */
  challengesFeed: { selectedIndex: number; paginator: PagedItems<ChallengeSliderItem> }
  videoGallery: GalleryParams
  paginatedPhotoGallery: GalleryParams
  matchVoting: MatchVotingParams
  matchVotingTour: MatchVotingParams
}

export const votingScenes: SceneRoute[] = [
  { key: 'challengesFeed', swipeBack: false },
  { key: 'videoGallery', load: () => import('./gallery/VideoGallery').then((m) => m.VideoGallery) },
  {
    key: 'paginatedPhotoGallery',
    load: () => import('./gallery/PaginatedPhotoGallery').then((m) => m.PaginatedPhotoGallery),
  },
  { key: 'matchVoting', load: () => import('./match/MatchVoting').then((m) => m.MatchVoting) },
  { key: 'matchVotingTour', load: () => import('./match/MatchVotingTour').then((m) => m.MatchVotingTour) },
]
