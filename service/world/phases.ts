import type { WorldCampaign } from '../builders.ts'
import { dateTimeText, inHours } from './times.ts'

export type Fields = Partial<WorldCampaign>

// For guests, the cards compare phases with the phone's local time, but countdowns run in UTC. So no phase of the demo
// world begins or ends within 14 hours of the start: then both are right in every time zone.

const noEntries: Fields = { participation: { canParticipate: false } }

// Phases that every campaign has.
export const upcoming = (hours: number): Fields => ({ availableAt: inHours(hours), endAt: inHours(hours + 240) })
export const paused: Fields = { status: 'paused', ...noEntries }
export const closed = (daysAgo: number): Fields => ({
  status: 'closed',
  availableAt: inHours(-24 * (daysAgo + 14)),
  endAt: inHours(-24 * daysAgo),
  ...noEntries,
})

// A ranking has three stages: none, anonymous in random order during the vote, and official.
const inVote: Fields = { hasStartedRandomRanking: true }
const ranked: Fields = { hasStartedRandomRanking: false, hasStartedRanking: true }
export const closedWithRanking = (daysAgo: number): Fields => ({ ...closed(daysAgo), ...ranked })

/** A first-generation challenge: it accepts entries until its ranking is official. */
export const challenge = (hours: number): Fields => ({
  isChallenge: true,
  challengeType: 'CHALLENGE',
  enableRankingAt: inHours(hours),
  endAt: inHours(hours + 72),
})
export const challengeInVote = (hours: number): Fields => ({ ...challenge(hours), ...inVote })
export const challengeRanked = (): Fields => ({ ...challenge(-20), ...ranked, ...noEntries })

/**
 * A second-generation challenge: users first send entries, which stay hidden; then these are approved; then users vote.
 */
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

/** Second-generation challenges hide their photos until the vote begins. */
export const showsPhotos = ({ isChallengeVersion2, hasStartedRandomRanking, hasStartedRanking }: WorldCampaign) =>
  !isChallengeVersion2 || hasStartedRandomRanking || hasStartedRanking

/** Ends the phases whose time is over, since the service may run for long. */
export function updatePhase(campaign: WorldCampaign) {
  const now = dateTimeText(new Date())
  const isOver = (time?: string | null) => !!time && time <= now
  if (campaign.isChallenge && isOver(campaign.enableRankingAt)) Object.assign(campaign, ranked)
  if (isOver(campaign.participationEndAt)) Object.assign(campaign, noEntries)
}
