import { numberOf, numberOrZero } from '@/api/read'

/** Amounts are shown without their fraction, and can come as text: `wholePart("-12.70")` is -12. What is none counts as 0. */
export const wholePart = (amount: unknown) => Math.trunc(numberOrZero(amount))

/** What a balance that isn't known yet covers is for the service to say. */
export const isCovered = (price: unknown, balance: unknown) =>
  (numberOf(balance) ?? Number.POSITIVE_INFINITY) >= numberOrZero(price)
