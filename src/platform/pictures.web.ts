import type { Pictures } from './pictures.types'

export const pictures: Pictures = {
  prefetch(urls) {
    for (const url of urls) new Image().src = url
  },
  async getSize(url) {
    const image = new Image()
    image.src = url
    await new Promise((resolve, reject) => {
      image.onload = resolve
      image.onerror = () => reject(new Error('The picture could not be loaded'))
    })
    return { width: image.naturalWidth, height: image.naturalHeight }
  },
}
