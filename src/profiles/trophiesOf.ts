import { isTrue, recordsOf, textOrEmpty } from '@/api/read'
import type { TrophyRecord } from '@/profiles/records'

/** Reads a user's trophies, which come with the profile, at the start of the app and in push messages. */
export const trophiesOf = (value: unknown) =>
  recordsOf<TrophyRecord>(value, { name: textOrEmpty, description: textOrEmpty, image: textOrEmpty, unlocked: isTrue })
