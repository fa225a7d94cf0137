export type ErrorHandler = (error: unknown, ...rest: unknown[]) => void

/** The handler of errors that nothing has caught. */
export interface ErrorHook {
  get(): ErrorHandler | undefined
  set(handler: ErrorHandler): void
}
