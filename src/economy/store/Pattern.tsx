import { Image } from 'react-native'
import { StoreStyle } from '@/theme/sheets/StoreStyle'

/** Small pictures side by side over a prize's colours. */
export const Pattern = ({ uri }: { uri: string | null | undefined }) =>
  uri ? <Image source={{ uri }} resizeMode="repeat" style={StoreStyle.pattern} /> : null
