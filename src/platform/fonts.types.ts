export interface Fonts {
  /**
   * `faces` maps font families to font files (`require('….ttf')`). Show texts only once it has resolved: on phones,
   * earlier ones keep the system's font.
   */
  load(faces: Record<string, number | string>): Promise<void>
}
