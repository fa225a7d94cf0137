export interface Fonts {
  /** Font family to font file (`require('….ttf')`). Texts drawn before are drawn again in the new face. */
  load(faces: Record<string, number | string>): Promise<void>
}
