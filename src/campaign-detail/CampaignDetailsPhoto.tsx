import { Component } from 'react'
import { View } from 'react-native'
import type { CampaignRecord } from '@/campaigns/records'
import { ImagePH } from '@/components/ImagePH'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { VIDEO_RATIO } from '@/core/AppConstants'
import { GLOBAL_PHOTOS_LIKES, withGlobal } from '@/core/GlobalState'
import { Strings } from '@/core/Strings'
import { CampaignDetailsPhotoIcon } from '@/photos/CampaignDetailsPhotoIcon'
import { PhotoBadges } from '@/photos/PhotoBadges'
import type { PhotoItemRecord } from '@/photos/records'
import { Colors } from '@/theme/Colors'
import { ScaledSheet, scale } from '@/theme/scale'

/** Which photo of the list was pressed. */
export interface PhotoPress {
  index: number
  campaign?: CampaignRecord
  isDetailCampaign?: boolean
}

interface Props {
  item: PhotoItemRecord
  /** In place of the photo's own, where the whole list is one campaign's. */
  campaign?: CampaignRecord
  /** The cell's width. */
  size: number
  /** Ends its row. */
  isLastItem?: boolean
  onPress?: (press: PhotoPress) => void
  onPressProps: PhotoPress
  /** The viewer has answered the report notice on this photo. */
  hasResponsed: boolean
}

class PhotoCell extends Component<Props> {
  // A grid hands its cells new press details whenever it is drawn; only what they show counts.
  shouldComponentUpdate({ item, hasResponsed }: Props) {
    const { photo } = this.props.item
    return (
      item.photo.id !== photo.id ||
      item.photo.pictureSmall !== photo.pictureSmall ||
      hasResponsed !== this.props.hasResponsed
    )
  }

  private press = () => this.props.onPress?.(this.props.onPressProps)

  render() {
    const { item, size, isLastItem, hasResponsed } = this.props
    const { photo, campaign } = item
    const { mediaType } = this.props.campaign ?? campaign ?? {}
    const height = mediaType === 'video' ? size * VIDEO_RATIO : size
    return (
      <TouchableOpacityDebounced
        accessibilityLabel={photo.message || Strings.label_photos}
        activeOpacity={0.9}
        style={{ width: size, height }}
        onPress={this.press}
      >
        <PhotoBadges photo={photo} size={scale(17)} />
        <View style={[styles.picture, isLastItem && styles.last]}>
          <ImagePH source={{ uri: photo.pictureSmall }} style={styles.image} />
          {!!photo.reportedMessage && !hasResponsed && (
            <CampaignDetailsPhotoIcon iconName="warning" iconColor={Colors.white} />
          )}
        </View>
      </TouchableOpacityDebounced>
    )
  }
}

/** A photo in a campaign's or a tag's grid. */
export const CampaignDetailsPhoto = withGlobal((get, { item }: { item: PhotoItemRecord }) => ({
  hasResponsed: !!get(GLOBAL_PHOTOS_LIKES)[item.photo.id]?.hasResponsed,
}))(PhotoCell)

const styles = ScaledSheet.create({
  picture: { flex: 1, marginRight: '0.5@s', marginBottom: '0.5@s' },
  last: { marginRight: 0 },
  image: { flex: 1, backgroundColor: Colors.gray6 },
})
