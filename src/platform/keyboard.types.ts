export interface KeyboardWatch {
  /** On iOS when the keyboard is about to move, on Android once it has moved. */
  subscribe(onShow: (height: number) => void, onHide: () => void): () => void
  dismiss(): void
}
