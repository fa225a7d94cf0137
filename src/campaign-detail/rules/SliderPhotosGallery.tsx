import { FlatList, type ListRenderItem } from 'react-native'

interface Props<Item> {
  photos?: Item[]
  renderItem: ListRenderItem<Item>
  onEndReached?: () => void
}

const keyOf = (_: unknown, index: number) => String(index)

/** A strip of pictures across the window. */
export const SliderPhotosGallery = <Item,>({ photos = [], renderItem, onEndReached }: Props<Item>) => (
  <FlatList
    horizontal
    showsHorizontalScrollIndicator={false}
    data={photos}
    keyExtractor={keyOf}
    renderItem={renderItem}
    initialNumToRender={10}
    onEndReached={onEndReached}
    onEndReachedThreshold={0.5}
  />
)
