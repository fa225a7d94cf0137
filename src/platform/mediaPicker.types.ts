export interface PickedMedia {
  /** A copy of the app's own, deleted by whoever picked it. */
  uri: string
  /** Bytes. */
  size: number
  /** Pixels, as the picture or video is looked at. */
  width: number
  height: number
  isVideo: boolean
  /** Milliseconds; 0 for a photo. */
  duration: number
  /** How a photo's file says that its pixels lie (EXIF): 1 is upright. */
  orientation: number
}

/** Is given the reading of what was picked, which takes a while for a large file. */
export type WhileReading = <Result>(reading: Promise<Result>) => Promise<Result>

export interface MediaPicker {
  /**
   * Resolves with null when the user picks nothing, with "unusable" when the file is of another kind or can't be shown.
   * Fails when the camera may not be used.
   */
  pick(
    kind: 'photo' | 'video',
    from: 'camera' | 'library',
    whileReading: WhileReading,
  ): Promise<PickedMedia | 'unusable' | null>
  /** Photos and videos alike, in the order in which the user picks them; "unusable" when any other file is among them. */
  pickSeveral(whileReading: WhileReading): Promise<PickedMedia[] | 'unusable'>
}
