import type { Fonts } from './fonts.types'

export const fonts: Fonts = {
  async load(faces) {
    const loading = Object.entries(faces).map(([family, file]) => {
      // In a browser the bundler turns a font file into a record that reads as its address.
      const face = new FontFace(family, `url("${file}")`, { display: 'swap' })
      document.fonts.add(face)
      return face.load()
    })
    await Promise.all(loading)
  },
}
