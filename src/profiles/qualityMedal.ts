import type { ImageSourcePropType } from 'react-native'
import quality from '@/assets/quality.webp'
import quality5 from '@/assets/quality5.webp'

/** The medal beside a quality from 0 to 5. */
export const computeUserQualityIcon = (value: number | string): ImageSourcePropType =>
  Number.parseInt(String(value), 10) === 5 ? quality5 : quality
