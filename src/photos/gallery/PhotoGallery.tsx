import { useState } from 'react'
import { View } from 'react-native'
import { SceneHeader } from '@/components/SceneHeader'
import { useInstance } from '@/core/Model'
import { Strings } from '@/core/Strings'
import type { GalleryParams } from '@/navigation/openers'
import type { SceneProps } from '@/navigation/SceneRoute'
import { Colors } from '@/theme/Colors'
import { ScaledSheet } from '@/theme/scale'
import { PhotoList } from '../PhotoList'
import { galleryItems } from './galleryItems'

/** A scene of photo cards: a list that opens at one of its photos, or a single photo. */
export function PhotoGallery({ scene, paginator, photos, photoId, ...params }: GalleryParams & SceneProps) {
  const { campaign, isDetailCampaign, selectedIndex } = params
  const [title, setTitle] = useState(params.title)
  /** Used without a `paginator`. A `paginator` belongs to the previous screen and must not be stopped here. */
  const loadedItems = useInstance(() => galleryItems({ photos, photoId }, setTitle))
  return (
    <View style={styles.scene}>
      <SceneHeader
        title={campaign?.hasStartedRandomRanking ? Strings.title_ranking_random : title}
        onBack={scene.leave}
        hasShadow
      />
      <PhotoList
        testID="gallery"
        items={paginator ?? loadedItems}
        campaign={campaign}
        isDetailCampaign={isDetailCampaign}
        isSinglePhoto={photoId !== undefined}
        showBoost
        empty={Strings.placeholder_wall_no_data}
        initialScrollIndex={selectedIndex}
        initialNumToRender={3}
        refreshControl={undefined}
        style={styles.list}
      />
    </View>
  )
}

const styles = ScaledSheet.create({
  scene: { flex: 1, backgroundColor: Colors.white },
  list: { flex: 1 },
})
