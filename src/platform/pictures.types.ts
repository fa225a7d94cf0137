/** Pixels of the picture as it is looked at. */
export interface Area {
  x: number
  y: number
  width: number
  height: number
}

/** Each writes a new JPEG file with upright pixels and resolves with its address. */
export interface Pictures {
  crop(uri: string, area: Area): Promise<string>
  /** No side becomes longer than `maxSide`; a smaller picture keeps its size. `quality` is 0 to 1. */
  fit(uri: string, maxSide: number, quality: number): Promise<string>
}
