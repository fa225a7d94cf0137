export interface StatusBarControl {
  /** "light": light icons and text. */
  setStyle(style: 'light' | 'dark'): void
  setHidden(hidden: boolean): void
}
