import { Image, type ImageSourcePropType } from 'react-native'
import { ScaledSheet } from '@/theme/scale'

export const MaskPicture = ({ source }: { source: ImageSourcePropType }) => (
  <Image source={source} resizeMode="contain" style={styles.picture} />
)

const styles = ScaledSheet.create({
  picture: { width: '50@s', height: '50@s', marginBottom: '10@s', alignSelf: 'center' },
})
