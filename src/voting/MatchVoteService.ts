import { Api } from '@/api/Api'
import { pathSegment } from '@/api/pathSegment'
import { analyticsLogEvent } from '@/core/analytics'
import type { MatchRecord } from './records'

const matchPath = (upper: number, lower: number) =>
  `/api/match-photos/vote/${pathSegment(upper)}/against/${pathSegment(lower)}`

/** Votes in campaigns whose ranking hasn't been published yet. */
export const MatchVoteService = {
  trackVote(isOn: boolean) {
    if (isOn) analyticsLogEvent('dashboard_vote_pressed')
  },
  vote: (winnerId: number, loserId: number) => Api.post<{ numberOfVotes?: number }>(matchPath(winnerId, loserId)),
  /** Votes for a photo without a vote, and the other way round. Screens call `setVoted`. */
  toggleVote: (photoId: number) => Api.post(`/api/match-photos/vote/${pathSegment(photoId)}`),
  /** Skips the pair. */
  shuffle: (upper: number, lower: number) => Api.post(matchPath(upper, lower), { shuffle: true }),
  getMatch: (campaignId: number) => Api.get<MatchRecord>(`/api/match-photos/match/${pathSegment(campaignId)}`),
}
