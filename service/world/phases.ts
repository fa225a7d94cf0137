import type { WorldCampaign } from '../builders.ts'
import { dateTimeText, inHours } from './times.ts'

export type Fields = Partial<WorldCampaign>

// Guests' cards tell phases by the phone's time, their countdowns run in UTC. At the start no phase of the demo world begins
// or ends within 14 hours, so both agree wherever the phone is.

const noEntries: Fields = { participation: { canParticipate: false } }

// What any campaign goes through.
export const upcoming = (hours: number): Fields => ({ availableAt: inHours(hours), endAt: inHours(hours + 240) })
export const paused: Fields = { status: 'paused', ...noEntries }
export const closed = (daysAgo: number): Fields => ({
  status: 'closed',
  availableAt: inHours(-24 * (daysAgo + 14)),
  endAt: inHours(-24 * daysAgo),
  ...noEntries,
})

// A ranking has three stages: none, anonymous in random order while the votes run, and official.
const inVote: Fields = { hasStartedRandomRanking: true }
const ranked: Fields = { hasStartedRandomRanking: false, hasStartedRanking: true }
export const closedWithRanking = (daysAgo: number): Fields => ({ ...closed(daysAgo), ...ranked })

/** A first-generation challenge, to which entries may be sent until its ranking is official. */
export const challenge = (hours: number): Fields => ({
  isChallenge: true,
  challengeType: 'CHALLENGE',
  enableRankingAt: inHours(hours),
  endAt: inHours(hours + 72),
})
export const challengeInVote = (hours: number): Fields => ({ ...challenge(hours), ...inVote })
export const challengeRanked = (): Fields => ({ ...challenge(-20), ...ranked, ...noEntries })

/** A second-generation challenge: first entries, which nobody sees, then their approval, then votes. */
export const participating = (hours: number): Fields => ({
  isChallenge: true,
  isChallengeVersion2: true,
  isApprovedCampaign: true,
  challengeType: 'CHALLENGE_2',
  participationEndAt: inHours(hours),
  enableRankingAt: inHours(hours + 48),
  endAt: inHours(hours + 48),
})
export const inApproval = (): Fields => ({ ...participating(-14), ...noEntries })
export const voting = (hours: number): Fields => ({
  ...participating(-14),
  ...noEntries,
  ...inVote,
  availableAt: inHours(-120),
  enableRankingAt: inHours(hours),
  endAt: inHours(hours),
})
export const decided = (): Fields => ({ ...voting(-15), ...ranked, endAt: inHours(72) })

/** Second-generation challenges keep their photos to themselves until the votes. */
export const showsPhotos = ({ isChallengeVersion2, hasStartedRandomRanking, hasStartedRanking }: WorldCampaign) =>
  !isChallengeVersion2 || hasStartedRandomRanking || hasStartedRanking

/** Phases end by the clock, also while the service runs. */
export function keepTime(campaign: WorldCampaign) {
  const now = dateTimeText(new Date())
  const isOver = (time?: string | null) => !!time && time <= now
  if (campaign.isChallenge && isOver(campaign.enableRankingAt)) Object.assign(campaign, ranked)
  if (isOver(campaign.participationEndAt)) Object.assign(campaign, noEntries)
}
