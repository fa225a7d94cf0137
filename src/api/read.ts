// Data from outside (a reply, a link, a push message) may have any shape. These functions check it: use them where the
// data enters the app.

export type Readers<Fields> = { [Name in keyof Fields]?: (value: unknown) => Fields[Name] }

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

export const textOf = (value: unknown) => (typeof value === 'string' ? value : undefined)

/** Also accepts a number sent as text. Undefined for anything else. */
export function numberOf(value: unknown) {
  const number = typeof value === 'string' && value.trim() ? Number(value) : value
  return typeof number === 'number' && Number.isFinite(number) ? number : undefined
}

/** A record's id. Undefined for anything but a whole number, and for 0, which means "none". */
export function idOf(value: unknown) {
  const id = numberOf(value)
  return Number.isInteger(id) && id ? id : undefined
}

/** Some replies send flags as 0 and 1. Convert them: `{isNew && …}` would render the 0, which a phone can't do. */
export const flagOf = (value: unknown) =>
  value === undefined || value === null ? undefined : !!value && value !== '0' && value !== 'false'

/** A count to show: a number, or a text such as "1.2k". */
export const countOf = (value: unknown) => (typeof value === 'number' ? value : textOf(value))

/** For fields that must always have a value. */
export const textOrEmpty = (value: unknown) => textOf(value) ?? ''
export const numberOrZero = (value: unknown) => numberOf(value) ?? 0
export const isTrue = (value: unknown) => !!flagOf(value)

export const flagsOf = (value: unknown): Record<string, boolean> =>
  Object.fromEntries(Object.entries(recordOf(value)).map(([name, flag]) => [name, isTrue(flag)]))

/** The texts in a list; empty if the value isn't a list. */
export const textsOf = (value: unknown): string[] =>
  Array.isArray(value) ? value.filter((item) => typeof item === 'string') : []

/**
 * Copies a record; anything else gives an empty one. A field with a reader gets the reader's result, the others are
 * copied unchecked: `recordOf<Reply>(data, { title: textOf, likes: numberOf, photos: recordsOf })`.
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

/**
 * Reads a record inside another one: `recordOf(data, { photo: partOf({ id: idOf }) })`. Undefined for anything else.
 */
export const partOf =
  <Fields extends object>(readers?: Readers<Fields>) =>
  (value: unknown) =>
    isRecord(value) ? recordOf<Fields>(value, readers) : undefined

/** The records in a list, each read with `recordOf`; empty if the value isn't a list. */
export const recordsOf = <Fields extends object>(value: unknown, readers?: Readers<Fields>): Fields[] =>
  Array.isArray(value) ? value.filter(isRecord).map((item) => recordOf(item, readers)) : []

/** Converts all fields that are named like flags (`is…`, `has…`, `can…`, `show…`) with `isTrue`. */
export function withFlags<Fields extends object>(record: Fields): Fields {
  const flags = Object.entries(record).filter(([name]) => /^(is|has|can|show)[A-Z_]/.test(name))
  return { ...record, ...Object.fromEntries(flags.map(([name, value]) => [name, isTrue(value)])) }
}
