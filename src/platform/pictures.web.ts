import type { Area, Pictures } from './pictures.types'

async function load(uri: string) {
  const image = new Image()
  image.src = uri
  await image.decode()
  return image
}

/** Draws a part of the picture at the given size and writes it as a file. */
async function draw(image: HTMLImageElement, { x, y, width, height }: Area, scale: number, quality: number) {
  const canvas = document.createElement('canvas')
  canvas.width = Math.round(width * scale)
  canvas.height = Math.round(height * scale)
  const context = canvas.getContext('2d')
  if (!context) throw new Error('The browser draws no pictures')
  context.imageSmoothingQuality = 'high'
  context.fillStyle = 'white' // otherwise transparent areas would become black
  context.fillRect(0, 0, canvas.width, canvas.height)
  context.drawImage(image, x, y, width, height, 0, 0, canvas.width, canvas.height)
  const file = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', quality))
  if (!file) throw new Error('The picture is too large')
  return URL.createObjectURL(file)
}

export const pictures: Pictures = {
  async measure(uri) {
    const { naturalWidth, naturalHeight } = await load(uri)
    return { width: naturalWidth, height: naturalHeight }
  },
  crop: async (uri, area, newWidth = area.width) => draw(await load(uri), area, newWidth / area.width, 1),
  async fit(uri, maxSide, quality) {
    const image = await load(uri)
    const { naturalWidth: width, naturalHeight: height } = image
    return draw(image, { x: 0, y: 0, width, height }, Math.min(1, maxSide / Math.max(width, height)), quality)
  },
}
