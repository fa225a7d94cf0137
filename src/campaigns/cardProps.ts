import {
  STATUSES_IN_MODERATION,
  STATUSES_TO_PUBLISH,
  STATUSES_VERIFICATION,
  UPGRADE_LABEL_RESERVED_PLACE,
  UPGRADE_TIMER_LABEL,
} from '@/core/AppConstants'
import { isInFuture } from './isInFuture'
import type { CampaignRecord } from './records'

/** The challenge's mask calls these functions when a phase ends. */
export interface ChallengePhaseCallbacks {
  /** Participation has ended; the votes are still to come or running. */
  onEndParticipation?: () => void
  removePlaceholderFromDetail?: () => void
  /** The votes have ended. */
  hideEmptyComponent?: () => void
  /** A phase has ended: the campaign must be reloaded. */
  reloadCallback?: () => void
}

/** The campaign's fields as separate props, and options for the card. */
export interface CampaignCardProps extends Partial<CampaignRecord>, ChallengePhaseCallbacks {
  /** The whole record. Without it the card shows neither a challenge's countdowns nor upgrades. */
  campaign?: CampaignRecord
  /** Multiplies the width. */
  widthScale?: number
  /** The size of the feed section. Only large cards have the info bar of brands. */
  size?: 'small' | 'medium' | 'large'
  /** The only card in its section: it is as wide as the screen allows. */
  isSingleCampaign?: boolean
  hideOwner?: boolean
  /** The cover isn't cached. */
  isPreview?: boolean
  /** Called with all props of the card. Without it the card can't be tapped. */
  onPressCard?: (props: CampaignCardProps) => void
  /** Hides the button on the masks. */
  hidePendingButton?: boolean
  /** Called after a purchase, with the campaign's new `upgrades` and `userUpgrades`. */
  updateCampaingUpgrade?: (campaign: CampaignRecord) => void
}

const pending = [...STATUSES_IN_MODERATION, ...STATUSES_TO_PUBLISH, ...STATUSES_VERIFICATION]

const upgradeOf = (campaign: CampaignRecord | undefined, label: string) =>
  campaign?.userUpgrades?.find((upgrade) => upgrade?.label === label)

export const reservedPlaceOf = (campaign?: CampaignRecord) => upgradeOf(campaign, UPGRADE_LABEL_RESERVED_PLACE)

export const isBrand = ({ typology }: Partial<CampaignRecord>) => typology?.name?.toUpperCase() === 'UGC'

export const hasPendingEntry = ({ lastPhotoInfo, campaign }: CampaignCardProps) =>
  !!lastPhotoInfo && !campaign?.isChallengeVersion2 && pending.includes(lastPhotoInfo.approved)

/** Whether the card counts down to the campaign's start. */
export const isBeforeStart = ({ availableAt, campaign }: CampaignCardProps) =>
  !campaign?.isChallengeVersion2 && isInFuture(availableAt) && !upgradeOf(campaign, UPGRADE_TIMER_LABEL)

/** Whether a second-generation challenge is still running: its votes haven't ended. */
export const isInPhases = ({ participationEndAt, enableRankingAt, campaign }: CampaignCardProps) =>
  !!campaign?.isChallengeVersion2 && (isInFuture(participationEndAt) || isInFuture(enableRankingAt))
