/** The app's mark on white, which lies over everything from the start on. */
export interface Splash {
  hide(): void
}
