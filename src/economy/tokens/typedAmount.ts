/** The amount that the text stands for, between what may be sent and the one before; null when the text says none. */
export function readAmount(text: string, before: number, most: number) {
  const typed = Number.parseInt(text, 10)
  if (Number.isNaN(typed)) return text ? null : 0
  if (typed > most) return Math.max(0, Math.trunc(most))
  return typed < 1 && before ? 1 : Math.max(0, typed)
}

/** Cut after the second decimal, without rounding. */
export const formatMinAmount = (value: number) => /^-?\d+(\.\d{1,2})?/.exec(String(value))?.[0] ?? '0'
