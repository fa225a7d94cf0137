import { isInFuture } from '@/campaigns/isInFuture'
import type { CampaignRecord } from '@/campaigns/records'
import { UPGRADE_TIMER_LABEL } from '@/core/AppConstants'
import { isLoggedIn } from '@/core/GlobalState'

const hasTimerUpgrade = ({ userUpgrades }: CampaignRecord) =>
  !!userUpgrades?.some(({ label }) => label === UPGRADE_TIMER_LABEL)

/** The campaign hasn't opened for this user yet. */
export const hasTimer = (campaign: CampaignRecord) => isInFuture(campaign.availableAt) && !hasTimerUpgrade(campaign)

/** Also true for guests: they see the button, and are asked to sign in. */
export const canParticipateNow = (campaign: CampaignRecord) =>
  (!!campaign.participation?.canParticipate && !hasTimer(campaign)) || !isLoggedIn()

/** Whether the votes are running, in a match or a second-generation challenge: the official ranking hasn't started. */
export const isBeingVoted = ({
  isMatch,
  isChallengeVersion2,
  hasStartedRandomRanking,
  hasStartedRanking,
}: CampaignRecord) => !!(isMatch || isChallengeVersion2) && !!hasStartedRandomRanking && !hasStartedRanking
