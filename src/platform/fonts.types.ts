export interface Fonts {
  /** Font family to font file (`require('….ttf')`). Ends when texts can be drawn; phones don't redraw earlier ones. */
  load(faces: Record<string, number | string>): Promise<void>
}
