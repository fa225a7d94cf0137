import type { Paginator } from '@/api/Paginator'
import type { CampaignRecord } from '@/campaigns/records'
import type { GalleryParams } from '@/core/openers'
import type { SceneRoute } from '@/navigation/SceneRoute'

export interface VotingScenes {
  /** `data` is what the paginator has brought so far. */
  challengesFeed: { selectedIndex: number; paginator: Paginator; data: unknown[] }
  videoGallery: GalleryParams
  paginatedPhotoGallery: GalleryParams
  matchVoting: { campaign: CampaignRecord }
  matchVotingTour: { campaign: CampaignRecord }
}

export const votingScenes: SceneRoute[] = [
  { key: 'challengesFeed', swipeBack: false },
  { key: 'videoGallery' },
  { key: 'paginatedPhotoGallery' },
  { key: 'matchVoting' },
  { key: 'matchVotingTour' },
]
