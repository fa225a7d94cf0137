import { Image } from 'react-native'
import picture from '@/assets/credits-color.webp'

/** The credits' coin, also inside a text. */
export const Coin = ({ size }: { size: number }) => <Image source={picture} style={{ width: size, height: size }} />
