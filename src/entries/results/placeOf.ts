import { Strings } from '@/core/Strings'
import type { PhotoResultRecord } from '@/entries/records'

/** An entry's position and the state of the ranking. Challenges hide the position until their ranking has started. */
export function placeOf(photo: PhotoResultRecord) {
  const { isChallenge, isMatch, isChallengeVersion2, hasStartedRanking, hasStartedRandomRanking, position } = photo
  const place = position ? `${position}°` : '-'
  if (!isChallenge) return { place, state: position ? Strings.label_position_updating : Strings.label_position_pending }
  if (!hasStartedRanking && !(hasStartedRandomRanking && (isMatch || isChallengeVersion2)))
    return { place: '-', state: Strings.label_position_pending }
  return { place, state: Strings.formatString(Strings.label_total_challenge_ranking, photo.totalParticipantsChallenge) }
}
