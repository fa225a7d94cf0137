export interface CrashReporter {
  setUserId(id: string): void
  setAttribute(name: string, value: string): void
  recordError(text: string, code: number): void
}
