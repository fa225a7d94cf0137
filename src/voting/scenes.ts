import type { GalleryParams } from '@/navigation/openers'
import type { SceneRoute } from '@/navigation/SceneRoute'
import type { ChallengesFeedParams } from './feed/ChallengesFeed'
import type { MatchVotingParams } from './match/MatchVoting'

export interface VotingScenes {
  challengesFeed: ChallengesFeedParams
  videoGallery: GalleryParams
  paginatedPhotoGallery: GalleryParams
  matchVoting: MatchVotingParams
  matchVotingTour: MatchVotingParams
}

export const votingScenes: SceneRoute[] = [
  {
    key: 'challengesFeed',
    isBlack: true,
    swipeBack: false,
    load: () => import('./feed/ChallengesFeed').then((m) => m.ChallengesFeed),
  },
  { key: 'videoGallery', isBlack: true, load: () => import('./gallery/VideoGallery').then((m) => m.VideoGallery) },
  {
    key: 'paginatedPhotoGallery',
    isBlack: true,
    load: () => import('./gallery/PaginatedPhotoGallery').then((m) => m.PaginatedPhotoGallery),
  },
  { key: 'matchVoting', isBlack: true, load: () => import('./match/MatchVoting').then((m) => m.MatchVoting) },
  {
    key: 'matchVotingTour',
    isBlack: true,
    load: () => import('./match/MatchVotingTour').then((m) => m.MatchVotingTour),
  },
]
