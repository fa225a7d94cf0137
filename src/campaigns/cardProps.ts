import {
  STATUSES_IN_MODERATION,
  STATUSES_TO_PUBLISH,
  STATUSES_VERIFICATION,
  UPGRADE_LABEL_RESERVED_PLACE,
  UPGRADE_TIMER_LABEL,
} from '@/core/AppConstants'
import { isToCome } from './isToCome'
import type { CampaignRecord } from './records'

/** What the challenge's mask tells the screen that shows the campaign. */
export interface ChallengePhaseCallbacks {
  /** Taking part has ended, the votes are still to come or running. */
  onEndParticipation?: () => void
  removePlaceholderFromDetail?: () => void
  /** The votes have ended. */
  hideEmptyComponent?: () => void
  /** A phase has ended: what is shown is out of date. */
  reloadCallback?: () => void
}

/** The fields of the campaign, spread, and how the card is to look. */
export interface CampaignCardProps extends Partial<CampaignRecord>, ChallengePhaseCallbacks {
  /** The whole record: without it there are neither countdowns nor upgrades. */
  campaign?: CampaignRecord
  /** Multiplies the width. */
  widthScale?: number
  /** Of the feed section that draws the card: only large ones have the brand look. */
  size?: 'small' | 'medium' | 'large'
  /** Alone in its section, and so as wide as the screen allows. */
  isSingleCampaign?: boolean
  hideOwner?: boolean
  /** The cover is drawn without being kept in the phone's store of pictures. */
  isPreview?: boolean
  /** Gets all of the card's props; without it the card takes no presses. */
  onPressCard?: (props: CampaignCardProps) => void
  /** The masks have no button. */
  hidePendingButton?: boolean
  /** Gets the campaign with its new `upgrades` and `userUpgrades` after a purchase. */
  updateCampaingUpgrade?: (campaign: CampaignRecord) => void
}

const pending = [...STATUSES_IN_MODERATION, ...STATUSES_TO_PUBLISH, ...STATUSES_VERIFICATION]

const upgradeOf = (campaign: CampaignRecord | undefined, label: string) =>
  campaign?.userUpgrades?.find((upgrade) => upgrade?.label === label)

export const reservedPlaceOf = (campaign?: CampaignRecord) => upgradeOf(campaign, UPGRADE_LABEL_RESERVED_PLACE)

export const isBrand = ({ typology }: Partial<CampaignRecord>) => typology?.name?.toUpperCase() === 'UGC'

export const hasPendingEntry = ({ lastPhotoInfo, campaign }: CampaignCardProps) =>
  !!lastPhotoInfo && !campaign?.isChallengeVersion2 && pending.includes(lastPhotoInfo.approved)

/** The countdown to the campaign's start is due. */
export const isBeforeStart = ({ availableAt, campaign }: CampaignCardProps) =>
  !campaign?.isChallengeVersion2 && isToCome(availableAt) && !upgradeOf(campaign, UPGRADE_TIMER_LABEL)

/** The countdown of a second-generation challenge is due. */
export const isInPhases = ({ participationEndAt, enableRankingAt, campaign }: CampaignCardProps) =>
  !!campaign?.isChallengeVersion2 && (isToCome(participationEndAt) || isToCome(enableRankingAt))
