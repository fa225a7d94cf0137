/** Sizes in density-independent points, taken when the app starts. */
export interface Screen {
  width: number
  /** Down to Android's lower bar, which the system lays over the window. */
  height: number
  /** The whole display, with the system's bars. */
  screenHeight: number
  pixelRatio: number
  /** What the system's signs take of the top edge, on iPhones with the camera beside them. */
  statusBarHeight: number
  /** Android's soft keys or its line for gestures; 0 on iOS. */
  navigationBarHeight: number
}
