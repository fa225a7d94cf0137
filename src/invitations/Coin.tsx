import { Image } from 'react-native'
import picture from '@/assets/credits-color.webp'

interface Props {
  size: number
  /** Beside a number in the same text. There a picture stands on the base line: too high for its middle to be the number's. */
  isInText?: boolean
}

/** The credits' coin. */
export const Coin = ({ size, isInText }: Props) => (
  <Image
    source={picture}
    style={[{ width: size, height: size }, isInText && { transform: [{ translateY: size * 0.14 }] }]}
  />
)
