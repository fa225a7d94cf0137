import { PureComponent } from 'react'
import { FlatList, type ListRenderItemInfo, View } from 'react-native'
import { chunkArray } from '@/campaign-detail/sections/chunkArray'
import { showGallery } from '@/navigation/openers'
import type { PhotoItemRecord } from '@/photos/records'
import { PhotoEntrySize } from '@/theme/sizes'
import { CampaignDetailsPhoto, type PhotoPress } from '../CampaignDetailsPhoto'
import { type PhotoSectionProps, SectionTitle } from './TopPhotosGrid'

const keyOf = (pair: PhotoItemRecord[]) => String(pair[0]?.photo.id)

/** The photos of the hour, in columns of two that are swiped sideways. */
export class HotPhotosStrip extends PureComponent<PhotoSectionProps> {
  private open = ({ index }: PhotoPress) => {
    const { title, campaign, photos } = this.props
    showGallery({ title, selectedIndex: index, photos }, campaign.mediaType)
  }

  private renderPair = ({ item: pair, index: column }: ListRenderItemInfo<PhotoItemRecord[]>) => (
    <View>
      {pair.map((item, row) => (
        <CampaignDetailsPhoto
          key={item.photo.id}
          item={item}
          campaign={this.props.campaign}
          size={PhotoEntrySize}
          onPress={this.open}
          onPressProps={{ index: 2 * column + row }}
        />
      ))}
    </View>
  )

  render() {
    const { title, titleStyle, photos } = this.props
    if (!photos.length) return null
    return (
      <View>
        <SectionTitle title={title} titleStyle={titleStyle} />
        <FlatList
          horizontal
          showsHorizontalScrollIndicator={false}
          data={chunkArray([...photos], 2)}
          keyExtractor={keyOf}
          renderItem={this.renderPair}
          initialNumToRender={4}
          windowSize={3}
        />
      </View>
    )
  }
}
