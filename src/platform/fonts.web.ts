import type { Fonts } from './fonts.types'

/** In milliseconds. On a slow connection, texts appear in the browser's default font first, and change later. */
const longestWait = 300

export const fonts: Fonts = {
  async load(faces) {
    const loading = Object.entries(faces).map(([family, file]) => {
      // In the browser, `require('….ttf')` returns an object that becomes the file's address when used as a text.
      const face = new FontFace(family, `url("${file}")`, { display: 'swap' })
      document.fonts.add(face)
      return face.load()
    })
    await Promise.race([Promise.all(loading), new Promise((resolve) => setTimeout(resolve, longestWait))])
  },
}
