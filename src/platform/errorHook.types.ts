export type ErrorHandler = (error: unknown, ...rest: unknown[]) => void

/** The global handler of uncaught errors. */
export interface ErrorHook {
  get(): ErrorHandler | undefined
  set(handler: ErrorHandler): void
}
