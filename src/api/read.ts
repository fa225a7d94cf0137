// Readers for what comes from outside: a reply, a link or a push message can be of any shape. Read it where it enters.

export type Readers<Fields> = { [Name in keyof Fields]?: (value: unknown) => Fields[Name] }

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

/** Anything but a text counts as absent. */
export const textOf = (value: unknown) => (typeof value === 'string' ? value : undefined)

/** Also of a number sent as text; anything else counts as absent. */
export function numberOf(value: unknown) {
  const number = typeof value === 'string' && value.trim() ? Number(value) : value
  return typeof number === 'number' && Number.isFinite(number) ? number : undefined
}

/** A record's id. Anything but a whole number counts as absent, and so does 0, which stands for none. */
export function idOf(value: unknown) {
  const id = numberOf(value)
  return Number.isInteger(id) && id ? id : undefined
}

/** Also of the 0 and 1 that some replies send: a phone can't draw the 0 that `isNew && …` would leave. */
export const flagOf = (value: unknown) =>
  value === undefined || value === null ? undefined : !!value && value !== '0' && value !== 'false'

/** A count as it is to be shown, which can be "1.2k"; anything but a number or a text counts as absent. */
export const countOf = (value: unknown) => (typeof value === 'number' ? value : textOf(value))

/** For fields that are always there. */
export const textOrEmpty = (value: unknown) => textOf(value) ?? ''
export const numberOrZero = (value: unknown) => numberOf(value) ?? 0
export const isTrue = (value: unknown) => !!flagOf(value)

/** A record of nothing but flags. */
export const flagsOf = (value: unknown): Record<string, boolean> =>
  Object.fromEntries(Object.entries(recordOf(value)).map(([name, flag]) => [name, isTrue(flag)]))

/** The texts of a list; anything but a list counts as an empty one. */
export const textsOf = (value: unknown): string[] =>
  Array.isArray(value) ? value.filter((item) => typeof item === 'string') : []

/**
 * A copy of the record; anything else counts as an empty one. Fields that have a reader are what it makes of them, the
 * others stay as they came: `recordOf<Reply>(data, { title: textOf, likes: numberOf, photos: recordsOf })`.
 */
export function recordOf<Fields extends object>(value: unknown, readers: Readers<Fields> = {}): Fields {
  const record = isRecord(value) ? { ...value } : {}
  for (const [name, read] of Object.entries<((value: unknown) => unknown) | undefined>(readers)) {
    const field = read?.(record[name])
    if (field === undefined) delete record[name]
    else record[name] = field
  }
  return record as Fields
}

/** Reads a record inside another: `recordOf(data, { photo: partOf({ id: idOf }) })`. Anything else counts as absent. */
export const partOf =
  <Fields extends object>(readers?: Readers<Fields>) =>
  (value: unknown) =>
    isRecord(value) ? recordOf<Fields>(value, readers) : undefined

/** The records of a list, each read as `recordOf` does; anything but a list counts as an empty one. */
export const recordsOf = <Fields extends object>(value: unknown, readers?: Readers<Fields>): Fields[] =>
  Array.isArray(value) ? value.filter(isRecord).map((item) => recordOf(item, readers)) : []

/** The flags of some replies are 0 and 1. A phone can't draw the 0 that `isMatch && …` would leave. */
export function withFlags<Fields extends object>(record: Fields): Fields {
  const flags = Object.entries(record).filter(([name]) => /^(is|has|can|show)[A-Z_]/.test(name))
  return { ...record, ...Object.fromEntries(flags.map(([name, value]) => [name, isTrue(value)])) }
}
