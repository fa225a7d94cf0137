import { Image } from 'react-native'
import picture from '@/assets/credits-color.webp'

interface Props {
  size: number
  /** For a coin after a number in a text: moves it down, because a picture in a text stands too high. */
  isInText?: boolean
}

/** The credits' coin. */
export const Coin = ({ size, isInText }: Props) => (
  <Image
    source={picture}
    style={[{ width: size, height: size }, isInText && { transform: [{ translateY: size * 0.14 }] }]}
  />
)
