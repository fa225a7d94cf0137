import type { SceneRoute } from '@/navigation/SceneRoute'

export const votingScenes: SceneRoute[] = [
  { key: 'challengesFeed', swipeBack: false },
  { key: 'videoGallery' },
  { key: 'paginatedPhotoGallery' },
  { key: 'matchVoting' },
  { key: 'matchVotingTour' },
]
