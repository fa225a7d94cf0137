import { countOf, numberOrZero, recordsOf, textOf, textOrEmpty, withFlags } from '@/api/read'
import type { FoundCampaign, FoundTag, FoundUser } from './SearchPaginatorFactory'

/** Reads the results of each kind, and leaves out those that can't be shown. */
export const readFound = {
  users: (value: unknown) =>
    recordsOf<FoundUser>(value, {
      id: numberOrZero,
      name: textOrEmpty,
      picture: textOrEmpty,
      level: numberOrZero,
      firstname: textOf,
      lastname: textOf,
    })
      .filter(({ id, name }) => id && name)
      .map(withFlags),

  campaigns: (value: unknown) =>
    recordsOf<FoundCampaign>(value, {
      id: numberOrZero,
      title: textOrEmpty,
      picture: textOrEmpty,
      likesCount: countOf,
      code: textOf,
    })
      .filter(({ id }) => id)
      .map(withFlags),

  tags: (value: unknown) =>
    recordsOf<FoundTag>(value, {
      label: textOrEmpty,
      bestPicture: (picture) => textOf(picture) ?? null,
      photoCount: numberOrZero,
    }).filter(({ label }) => label),
}
