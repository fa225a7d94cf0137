import { PureComponent } from 'react'
import { FlatList, Text, View } from 'react-native'
import { GlyphButton } from '@/components/GlyphButton'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { Strings } from '@/core/Strings'
import { Router } from '@/navigation/Router'
import type { PhotoRecord } from '@/photos/records'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet, scale } from '@/theme/scale'

type Tags = PhotoRecord['tags']

const PhotoTagChip = ({ label }: { label: string }) => (
  <TouchableOpacityDebounced style={styles.chip} onPress={() => Router.jump('tag', { label })}>
    <Text style={[FontStyle.text_book_12, styles.text]}>{label}</Text>
  </TouchableOpacityDebounced>
)

/** Opens a photo's tags beside itself. */
export class PhotoTagsToggle extends PureComponent<{ tags: Tags }, { isOpen: boolean }> {
  state = { isOpen: false }

  private toggle = () => this.setState(({ isOpen }) => ({ isOpen: !isOpen }))

  render() {
    const { isOpen } = this.state
    return (
      <View style={styles.row} pointerEvents="box-none">
        <GlyphButton
          name="tag"
          label={Strings.label_tags}
          size={scale(14)}
          color={Colors.white}
          hitSlop={24}
          style={[styles.button, isOpen && styles.open]}
          onPress={this.toggle}
        />
        {isOpen && (
          <FlatList
            horizontal
            showsHorizontalScrollIndicator={false}
            data={this.props.tags}
            keyExtractor={({ label }) => label}
            renderItem={({ item }) => <PhotoTagChip label={item.label} />}
          />
        )}
      </View>
    )
  }
}

const styles = ScaledSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  button: {
    width: 24,
    height: 24,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.black,
  },
  open: { backgroundColor: Colors.blue_o },
  chip: {
    height: 24,
    marginLeft: 5,
    paddingHorizontal: 12,
    borderRadius: 12,
    justifyContent: 'center',
    backgroundColor: Colors.blue_o,
  },
  text: { color: Colors.white },
})
