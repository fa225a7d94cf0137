const STEP = 5

/** The next multiple of five above or below the amount. */
export const stepFrom = (amount: number, isUp: boolean) =>
  isUp ? (Math.floor(amount / STEP) + 1) * STEP : Math.max(0, (Math.ceil(amount / STEP) - 1) * STEP)

/** Whole tokens for the credits. `toFixed` corrects binary fractions, or 100 credits at 0.29 would give 28. */
export const tokensFor = (credits: number, rate: number) => Math.trunc(Number((credits * rate).toFixed(6)))
