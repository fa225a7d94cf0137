import type { PhotoResultRecord } from '@/entries/records'
import { placeOf } from './placeOf'

const challenge = { isChallenge: true, totalParticipantsChallenge: 40 }

test.each<[Partial<PhotoResultRecord>, string]>([
  [{ position: 3 }, '3° Updating'],
  [{ position: null }, '- In elaboration'],
  [{ ...challenge, position: 12 }, '- In elaboration'],
  [{ ...challenge, position: 12, hasStartedRandomRanking: true }, '- In elaboration'],
  [{ ...challenge, position: 12, hasStartedRanking: true }, '12° Of 40 participants'],
  [{ ...challenge, position: 12, hasStartedRandomRanking: true, isMatch: true }, '12° Of 40 participants'],
  [{ ...challenge, position: null, hasStartedRanking: true, isChallengeVersion2: true }, '- Of 40 participants'],
])('the place of %j reads "%s"', (photo, expected) => {
  const { place, state } = placeOf(photo as PhotoResultRecord)
  expect(`${place} ${state}`).toBe(expected)
})
