import { Text, View } from 'react-native'
import { Strings } from '@/core/Strings'
import { getCardHeight } from '@/photos/cardHeights'
import type { PhotoRecord } from '@/photos/records'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { Icon } from '@/theme/Icon'
import { ScaledSheet, scale } from '@/theme/scale'
import { PhotoCardStyle } from '@/theme/sheets/PhotoCardStyle'

interface Props {
  photo: PhotoRecord
  isAnonymous: boolean
}

/** Replaces a deleted photo's card. It has the same height, so that the list doesn't jump. */
export const PhotoDeletedView = ({ photo, isAnonymous }: Props) => (
  <View style={[PhotoCardStyle.borderPhotoDeleteView, styles.box, { height: getCardHeight(photo, isAnonymous) }]}>
    <Icon name="x-circle-1" size={scale(37)} color={Colors.red} />
    <Text style={[FontStyle.text_medium_17, styles.title]}>{Strings.label_photo_delete}</Text>
    <Text style={[FontStyle.text_regular_13, styles.text]}>{Strings.message_user_delete_photo_feed}</Text>
  </View>
)

const styles = ScaledSheet.create({
  box: { alignItems: 'center', justifyContent: 'center', backgroundColor: Colors.gray7 },
  title: { marginVertical: '10@s', textAlign: 'center' },
  text: { textAlign: 'center', color: Colors.gray2 },
})
