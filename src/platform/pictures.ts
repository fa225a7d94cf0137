import {
  type ImageLoadOptions,
  ImageManipulator,
  type ImageManipulatorContext,
  SaveFormat,
} from 'expo-image-manipulator'
import type { Pictures } from './pictures.types'

async function rewrite(
  uri: string,
  quality: number,
  options?: ImageLoadOptions,
  change?: (context: ImageManipulatorContext) => void,
) {
  const context = ImageManipulator.manipulate(uri, options)
  change?.(context)
  const image = await context.renderAsync()
  const saved = await image.saveAsync({ format: SaveFormat.JPEG, compress: quality })
  // Otherwise the pixels stay in memory until the next garbage collection.
  image.release()
  context.release()
  return saved.uri
}

export const pictures: Pictures = {
  async measure(uri) {
    const context = ImageManipulator.manipulate(uri)
    const image = await context.renderAsync()
    const { width, height } = image
    image.release()
    context.release()
    return { width, height }
  },
  crop: (uri, { x, y, width, height }, newWidth) =>
    rewrite(uri, 1, undefined, (context) => {
      context.crop({ originX: x, originY: y, width, height })
      if (newWidth) context.resize({ width: newWidth })
    }),
  fit: (uri, maxSide, quality) => rewrite(uri, quality, { maxWidth: maxSide, maxHeight: maxSide }),
}
