export interface KeyboardWatch {
  /** Calls back before the keyboard moves on iOS, and after it has moved on Android. */
  subscribe(onShow: (height: number) => void, onHide: () => void): () => void
  dismiss(): void
}
