import { numberOf, numberOrZero } from '@/api/read'

/** The amount to show, without its fraction. It may be a text: `wholePart("-12.70")` is -12. Anything else gives 0. */
export const wholePart = (amount: unknown) => Math.trunc(numberOrZero(amount))

/** True while the balance isn't loaded yet: the service then decides. */
export const isCovered = (price: unknown, balance: unknown) =>
  (numberOf(balance) ?? Number.POSITIVE_INFINITY) >= numberOrZero(price)
