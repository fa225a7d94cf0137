import type { ReactNode } from 'react'
import { View } from 'react-native'
import type { CampaignRecord } from '@/campaigns/records'
import { ImagePH } from '@/components/ImagePH'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { Strings } from '@/core/Strings'
import { Colors } from '@/theme/Colors'
import { ScaledSheet, scale } from '@/theme/scale'
import { VIDEO_RATIO } from '@/theme/sizes'
import { PhotoBadges } from './PhotoBadges'
import type { PhotoRecord } from './records'

interface Props {
  photo: PhotoRecord
  campaign?: CampaignRecord
  /** The width. */
  size: number
  /** Makes videos square too, for grids that mix them with photos. */
  isSquare?: boolean
  /** The last tile in its row. */
  isLastItem?: boolean
  /** Also shows the social bonus, if the photo has it. */
  showBoost?: boolean
  disabled?: boolean
  onPress: () => void
  /** Icons on top of the picture. */
  children?: ReactNode
}

/** A photo in a grid of three columns. Videos are higher. */
export const PhotoTile = ({
  photo,
  campaign,
  size,
  isSquare,
  isLastItem,
  showBoost,
  disabled,
  onPress,
  children,
}: Props) => (
  <TouchableOpacityDebounced
    accessibilityLabel={photo.message || Strings.label_photos}
    activeOpacity={0.9}
    disabled={disabled}
    style={{ width: size, height: campaign?.mediaType === 'video' && !isSquare ? size * VIDEO_RATIO : size }}
    onPress={onPress}
  >
    <PhotoBadges photo={photo} size={scale(17)} showBoost={showBoost} facebook={campaign?.isFacebook} />
    <View style={[styles.picture, isLastItem && styles.last]}>
      <ImagePH source={{ uri: photo.pictureSmall }} style={styles.image} />
      {children}
    </View>
  </TouchableOpacityDebounced>
)

const styles = ScaledSheet.create({
  picture: { flex: 1, marginRight: '0.5@s', marginBottom: '0.5@s' },
  last: { marginRight: 0 },
  image: { flex: 1, backgroundColor: Colors.gray6 },
})
