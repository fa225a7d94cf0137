import { isTrue, recordsOf, textOrEmpty } from '@/api/read'
import type { TrophyRecord } from '@/profiles/records'

/** A user's trophies; they come with the profile, when the app starts and in push messages. */
export const trophiesOf = (value: unknown) =>
  recordsOf<TrophyRecord>(value, { name: textOrEmpty, description: textOrEmpty, image: textOrEmpty, unlocked: isTrue })
