import { View } from 'react-native'
import { ImagePH } from '@/components/ImagePH'
import { ScaledSheet } from '@/theme/scale'
import type { PhotoRecord } from './records'

/** The badges that a photo has won, over its top right corner. */
export const PhotoBadges = ({ photo, size }: { photo: Pick<PhotoRecord, 'badges'>; size: number }) =>
  photo.badges?.length ? (
    <View style={styles.row} pointerEvents="none">
      {photo.badges.map(({ title, picture }) => (
        <ImagePH key={title} source={{ uri: picture }} resizeMode="contain" style={{ width: size, height: size }} />
      ))}
    </View>
  ) : null

const styles = ScaledSheet.create({
  row: { position: 'absolute', top: '5@s', right: '5@s', zIndex: 10, flexDirection: 'row', gap: '5@s' },
})
