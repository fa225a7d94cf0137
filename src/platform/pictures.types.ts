/** Pixels of the picture as it is looked at. */
export interface Area {
  x: number
  y: number
  width: number
  height: number
}

/**
 * Of files on the device. What is changed becomes a new JPEG file with upright pixels, whose address comes back. What was
 * transparent is white there; black on Android, whose encoder knows no other way.
 */
export interface Pictures {
  /** In pixels. */
  measure(uri: string): Promise<{ width: number; height: number }>
  /** `newWidth`: that many pixels wide instead of as wide as the area. */
  crop(uri: string, area: Area, newWidth?: number): Promise<string>
  /** No side becomes longer than `maxSide`; a smaller picture keeps its size. `quality` is 0 to 1. */
  fit(uri: string, maxSide: number, quality: number): Promise<string>
}
