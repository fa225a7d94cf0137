import { Component } from 'react'
import type { CampaignRecord } from '@/campaigns/records'
import { GLOBAL_PHOTOS_LIKES, withGlobal } from '@/core/GlobalState'
import { CampaignDetailsPhotoIcon } from '@/photos/CampaignDetailsPhotoIcon'
import { PhotoTile } from '@/photos/PhotoTile'
import type { PhotoItemRecord } from '@/photos/records'
import { Colors } from '@/theme/Colors'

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
  /** A video's, too: for a grid that mixes them with photos. */
  isSquare?: boolean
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
    const { item, size, isSquare, isLastItem, hasResponsed } = this.props
    const { photo, campaign } = item
    return (
      <PhotoTile
        photo={photo}
        campaign={this.props.campaign ?? campaign}
        size={size}
        isSquare={isSquare}
        isLastItem={isLastItem}
        onPress={this.press}
      >
        {!!photo.reportedMessage && !hasResponsed && (
          <CampaignDetailsPhotoIcon iconName="warning" iconColor={Colors.white} />
        )}
      </PhotoTile>
    )
  }
}

/** A photo in a campaign's or a tag's grid. */
export const CampaignDetailsPhoto = withGlobal((get, { item }: { item: PhotoItemRecord }) => ({
  hasResponsed: !!get(GLOBAL_PHOTOS_LIKES)[item.photo.id]?.hasResponsed,
}))(PhotoCell)
