import { PureComponent } from 'react'
import { View } from 'react-native'
import { SceneHeader } from '@/components/SceneHeader'
import { Strings } from '@/core/Strings'
import type { GalleryParams } from '@/navigation/openers'
import type { SceneProps } from '@/navigation/SceneRoute'
import { Colors } from '@/theme/Colors'
import { ScaledSheet } from '@/theme/scale'
import { PhotoList } from '../PhotoList'
import { galleryItems } from './galleryItems'

/** Photo cards that fill the scene: a list from one of its photos on, or a single photo. */
export class PhotoGallery extends PureComponent<GalleryParams & SceneProps, { title?: string | null }> {
  state = { title: this.props.title }
  private items = galleryItems(this.props, (title) => this.setState({ title }))

  componentWillUnmount() {
    if (this.items !== this.props.paginator) this.items.stop()
  }

  render() {
    const { campaign, isDetailCampaign, photoId, selectedIndex, scene } = this.props
    return (
      <View style={styles.scene}>
        <SceneHeader
          title={campaign?.hasStartedRandomRanking ? Strings.title_ranking_random : this.state.title}
          onBack={scene.leave}
          hasShadow
        />
        <PhotoList
          testID="gallery"
          items={this.items}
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
}

const styles = ScaledSheet.create({
  scene: { flex: 1, backgroundColor: Colors.white },
  list: { flex: 1 },
})
