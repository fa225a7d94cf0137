import { PureComponent } from 'react'
import type { ChallengeSliderItem } from '@/photos/records'
import { PaginatedPhotoGallery } from '../gallery/PaginatedPhotoGallery'
import { VideoGallery } from '../gallery/VideoGallery'
import { MatchVoting } from '../match/MatchVoting'
import { ChallengeFeedInfoMask } from './ChallengeFeedInfoMask'
import { challengeCampaign } from './challengeCampaign'

interface Props {
  item: ChallengeSliderItem
  /** It is the feed's page on the screen, with nothing over it. */
  isViewable: boolean
}

/** One challenge: its entries to vote for, or why nobody can. */
export class ChallengesFeedItem extends PureComponent<Props, { isVotingEnded: boolean }> {
  state = { isVotingEnded: false }
  private campaign = challengeCampaign(this.props.item)

  private setIsVotingEnded = () => this.setState({ isVotingEnded: true })

  render() {
    const { campaign } = this
    const { isVotingEnded } = this.state
    const { isViewable } = this.props
    if (!campaign.hasStartedRandomRanking || isVotingEnded)
      return <ChallengeFeedInfoMask campaign={campaign} isVotingEnded={isVotingEnded} />
    switch (this.props.item.mediaType) {
      case 'video':
        return <VideoGallery noHeader campaign={campaign} isFocused={isViewable} />
      case 'photo':
        return <PaginatedPhotoGallery noHeader campaign={campaign} isFocused={isViewable} />
      case 'match':
        return <MatchVoting noHeader campaign={campaign} toggleVoteErrorCallback={this.setIsVotingEnded} />
      default:
        return null
    }
  }
}
