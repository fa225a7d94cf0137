/** Sizes in density-independent points, taken when the app starts. */
export interface Screen {
  width: number
  /** Down to Android's lower bar, which the system lays over the window. */
  height: number
  /** The whole display, with the system's bars. */
  screenHeight: number
  pixelRatio: number
  /** iOS: the camera or the corners take more of the top edge than a plain status bar. */
  hasNotch: boolean
  /** 0 on iOS, where the insets follow from the model. */
  statusBarHeight: number
  /** Android's soft keys or its line for gestures; 0 on iOS. */
  navigationBarHeight: number
}
