/** The list has made room for the keyboard by the next frame. */
export const showFocusedField = () =>
  void requestAnimationFrame(() => document.activeElement?.scrollIntoView({ block: 'nearest' }))
