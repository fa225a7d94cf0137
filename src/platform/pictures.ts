import { Image as CachedImage } from 'expo-image'
import { Image } from 'react-native'
import type { Pictures } from './pictures.types'

export const pictures: Pictures = {
  prefetch: (urls) => void CachedImage.prefetch(urls, 'memory-disk').catch(() => {}), // drawn later, loaded later
  getSize: (url) => Image.getSize(url),
}
