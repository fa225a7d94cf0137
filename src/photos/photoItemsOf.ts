import { numberOf, numberOrZero, recordOf, recordsOf, textOf, textOrEmpty } from '@/api/read'
import type { BadgeRecord, PhotoAuthorRecord, PhotoItemRecord, PhotoRecord } from './records'

const photoFields = {
  id: numberOrZero,
  message: textOrEmpty,
  pictureSmall: textOrEmpty,
  pictureMedium: textOrEmpty,
  reportedMessage: textOf,
  badges: (value: unknown) => recordsOf<BadgeRecord>(value, { title: textOrEmpty, picture: textOrEmpty }),
  tags: (value: unknown) => recordsOf<{ label: string }>(value, { label: textOrEmpty }),
  challengeRanking: numberOf,
  challengeStars: numberOf,
}

const authorFields = { id: numberOrZero, name: textOrEmpty, picture: textOrEmpty, firstname: textOf, lastname: textOf }

function authorOf(value: unknown) {
  const author = recordOf<PhotoAuthorRecord>(value, authorFields)
  return author.id ? author : undefined
}

/** The photos of a list that can be drawn, each once. */
export function photoItemsOf(value: unknown): PhotoItemRecord[] {
  const items = recordsOf<PhotoItemRecord>(value, {
    photo: (photo) => recordOf<PhotoRecord>(photo, photoFields),
    user: authorOf,
  })
  const ids = new Set([0])
  return items.filter(({ photo: { id } }) => !ids.has(id) && ids.add(id))
}
