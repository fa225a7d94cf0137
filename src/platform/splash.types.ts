/** The splash screen: the app's logo on white, which covers everything from the start until `hide`. */
export interface Splash {
  hide(): void
}
