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

export interface MediaPicker {
  /** Resolves with null when the user picks nothing; fails when the file can't be read or the camera not be used. */
  pick(kind: 'photo' | 'video', from: 'camera' | 'library'): Promise<PickedMedia | null>
  /** Photos and videos alike, in the order in which the user picks them; fails when one can't be read. */
  pickSeveral(): Promise<PickedMedia[]>
}
