import { campaignOf } from '@/campaigns/campaignOf'
import type { CampaignRecord } from '@/campaigns/records'
import type { ChallengeSliderItem } from '@/photos/records'

export type ChallengeCampaign = CampaignRecord & Pick<ChallengeSliderItem, 'openAt'>

/** Converts a challenge of the feed to a campaign record for the voting screens. */
export function challengeCampaign(item: ChallengeSliderItem): ChallengeCampaign {
  const isChallengeVersion2 = item.challengeVersion === 2
  return {
    ...item,
    ...campaignOf(item),
    mediaType: item.mediaType === 'video' ? 'video' : 'photo',
    isChallenge: true,
    isChallengeVersion2,
    isApprovedCampaign: isChallengeVersion2,
    hasStartedRanking: false,
    hasStartedRandomRanking: item.challengeStep === 'STEP_3_VOTE_RANDOM_PHOTO',
    participation: { canParticipate: item.canParticipate },
    availableAt: isChallengeVersion2 ? null : item.openAt,
  }
}
