/** Sizes in density-independent points, read once when the app starts. */
export interface Screen {
  width: number
  /** Without Android's navigation bar, which covers the bottom of the window. */
  height: number
  /** The whole display, with the system's bars. */
  screenHeight: number
  pixelRatio: number
  /** The height of the system's bar at the top; on iPhones it includes the camera. */
  statusBarHeight: number
  /** The height of Android's bar at the bottom, with its buttons or its gesture line; 0 on iOS. */
  navigationBarHeight: number
}
