import { memo, useState } from 'react'
import type { ChallengeSliderItem } from '@/photos/records'
import { PaginatedPhotoGallery } from '../gallery/PaginatedPhotoGallery'
import { VideoGallery } from '../gallery/VideoGallery'
import { MatchVoting } from '../match/MatchVoting'
import { ChallengeFeedInfoMask } from './ChallengeFeedInfoMask'
import { challengeCampaign } from './challengeCampaign'

interface Props {
  item: ChallengeSliderItem
  /** The page is on the screen, and nothing covers it. */
  isViewable: boolean
}

/** A challenge: its photos to vote for, or why nobody can vote. */
export const ChallengesFeedItem = memo(({ item, isViewable }: Props) => {
  const [campaign] = useState(() => challengeCampaign(item))
  const [isVotingEnded, setVotingEnded] = useState(false)
  if (!campaign.hasStartedRandomRanking || isVotingEnded)
    return <ChallengeFeedInfoMask campaign={campaign} isVotingEnded={isVotingEnded} />
  switch (item.mediaType) {
    case 'video':
      return <VideoGallery noHeader campaign={campaign} isFocused={isViewable} />
    case 'photo':
      return <PaginatedPhotoGallery noHeader campaign={campaign} isFocused={isViewable} />
    case 'match':
      return <MatchVoting noHeader campaign={campaign} toggleVoteErrorCallback={() => setVotingEnded(true)} />
    default:
      return null
  }
})
