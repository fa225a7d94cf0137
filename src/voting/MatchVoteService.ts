import { Api } from '@/api/Api'
import { pathSegment } from '@/api/pathSegment'
import { numberOf, partOf, recordOf, textOf } from '@/api/read'
import type { MatchPair, MatchPhotoRecord, MatchRecord } from './records'

const matchPath = (upper: number, lower: number) =>
  `/api/match-photos/vote/${pathSegment(upper)}/against/${pathSegment(lower)}`

function photoOf(value: unknown): MatchPhotoRecord | null {
  const { photoId, picture } = recordOf<Partial<MatchPhotoRecord>>(value, { photoId: numberOf, picture: textOf })
  return photoId && picture ? { photoId, picture } : null
}

/** The requests of the votes between two photos. */
export const MatchVoteService = {
  /** Returns how many photos the user has voted for so far. The service only sends it after some of the votes. */
  async vote(winnerId: number, loserId: number) {
    const reply = await Api.post(matchPath(winnerId, loserId))
    return numberOf(recordOf<{ numberOfVotes?: unknown }>(reply.data).numberOfVotes)
  },
  /** Skips the pair. */
  shuffle: (upper: number, lower: number) => Api.post(matchPath(upper, lower), { shuffle: true }),
  /** The next pair; `images` is null if none is left to vote for. */
  async getMatch(campaignId: number) {
    const reply = await Api.get(`/api/match-photos/match/${pathSegment(campaignId)}`)
    const match = partOf<MatchRecord>()(reply.data)
    const one = photoOf(match?.matchPhotoOne)
    const two = photoOf(match?.matchPhotoTwo)
    const images: MatchPair | null = one && two && [one, two]
    // An answer without a photo means that none is left; anything else that is incomplete is an error.
    if (!match || (match.matchPhotoOne && !images)) throw new Error('The pair can’t be read')
    return { images, remainingShuffles: numberOf(match.remainingShuffles) ?? null }
  },
}
