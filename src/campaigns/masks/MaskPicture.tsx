import { RemoteImage } from '@/platform/RemoteImage'
import type { RemoteImageProps } from '@/platform/RemoteImage.types'
import { ScaledSheet } from '@/theme/scale'

export const MaskPicture = ({ source }: Pick<RemoteImageProps, 'source'>) => (
  <RemoteImage source={source} resizeMode="contain" style={styles.picture} />
)

const styles = ScaledSheet.create({
  picture: { width: '50@s', height: '50@s', marginBottom: '10@s', alignSelf: 'center' },
})
