import type { PagedItems } from '@/api/PagedItems'
import type { CampaignRecord } from '@/campaigns/records'
import type { GalleryParams } from '@/core/openers'
import type { SceneRoute } from '@/navigation/SceneRoute'
import type { ChallengeSliderItem } from '@/photos/records'

export interface VotingScenes {
  /** With the opener's own list, which goes on loading for both. */
  challengesFeed: { selectedIndex: number; paginator: PagedItems<ChallengeSliderItem> }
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
