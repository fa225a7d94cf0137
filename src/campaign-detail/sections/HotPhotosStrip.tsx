import { FlatList, View } from 'react-native'
import { useStableCallback } from '@/core/useStableCallback'
import { showGallery } from '@/navigation/openers'
import type { PhotoItemRecord } from '@/photos/records'
import { PhotoEntrySize } from '@/theme/sizes'
import { CampaignDetailsPhoto } from '../CampaignDetailsPhoto'
import { chunkArray } from './chunkArray'
import { type PhotoSectionProps, SectionTitle } from './TopPhotosGrid'

const keyOf = (pair: PhotoItemRecord[]) => String(pair[0]?.photo.id)

/** The photos of the hour, in two rows that scroll sideways. */
export function HotPhotosStrip({ title, titleStyle, photos, campaign }: PhotoSectionProps) {
  const open = useStableCallback((selectedIndex: number) =>
    showGallery({ title, selectedIndex, photos }, campaign.mediaType),
  )
  if (!photos.length) return null
  return (
    <View>
      <SectionTitle title={title} titleStyle={titleStyle} />
      <FlatList
        horizontal
        showsHorizontalScrollIndicator={false}
        data={chunkArray([...photos], 2)}
        keyExtractor={keyOf}
        renderItem={({ item: pair, index: column }) => (
          <View>
            {pair.map((item, row) => (
              <CampaignDetailsPhoto
                key={item.photo.id}
                item={item}
                campaign={campaign}
                size={PhotoEntrySize}
                index={2 * column + row}
                onPress={open}
              />
            ))}
          </View>
        )}
        initialNumToRender={4}
        windowSize={3}
      />
    </View>
  )
}
