import type { Fonts } from './fonts.types'

/** Over a slow line the first texts come in the browser's own face, which then gives way. */
const longestWait = 300

export const fonts: Fonts = {
  async load(faces) {
    const loading = Object.entries(faces).map(([family, file]) => {
      // In a browser the bundler turns a font file into a record that reads as its address.
      const face = new FontFace(family, `url("${file}")`, { display: 'swap' })
      document.fonts.add(face)
      return face.load()
    })
    await Promise.race([Promise.all(loading), new Promise((resolve) => setTimeout(resolve, longestWait))])
  },
}
