/** Waits for the next frame, when the list has made room for the keyboard. */
export const showFocusedField = () =>
  void requestAnimationFrame(() => document.activeElement?.scrollIntoView({ block: 'nearest' }))
