import { Image } from 'react-native'
import { StoreStyle } from '@/theme/sheets/StoreStyle'

/** Fills a prize's background with a repeated small picture. */
export const Pattern = ({ uri }: { uri: string | null | undefined }) =>
  uri ? <Image source={{ uri }} resizeMode="repeat" style={StoreStyle.pattern} /> : null
