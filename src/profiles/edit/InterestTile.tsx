import { memo } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { ImagePH } from '@/components/ImagePH'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { Gradient } from '@/platform/Gradient'
import { Grayscale } from '@/platform/Grayscale'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet } from '@/theme/scale'
import type { InterestRecord } from '../records'

interface Props {
  interest: InterestRecord
  onPress: (interest: InterestRecord) => void
}

const shade = ['rgba(0, 0, 0, 0)', 'rgba(0, 0, 0, 0.8)']

/** An interest to choose. Its picture is grey until it is selected. */
export const InterestTile = memo(({ interest, onPress }: Props) => {
  const { label, img, selected } = interest
  return (
    <TouchableOpacityDebounced
      debounceTime={0}
      accessibilityRole="checkbox"
      aria-checked={selected}
      accessibilityLabel={label}
      style={styles.tile}
      onPress={() => onPress(interest)}
    >
      <View style={[StyleSheet.absoluteFill, !selected && styles.faded]}>
        <Grayscale enabled={!selected} style={StyleSheet.absoluteFill}>
          <ImagePH source={{ uri: img }} style={StyleSheet.absoluteFill} />
        </Grayscale>
        <Gradient colors={shade} style={styles.shade} />
      </View>
      <Text numberOfLines={2} style={[FontStyle.text_medium_12, styles.label]}>
        {label}
      </Text>
    </TouchableOpacityDebounced>
  )
})

const styles = ScaledSheet.create({
  // The background shines through a faded picture. It is dark because the label is white.
  tile: {
    width: '100@s',
    height: '90@s',
    borderRadius: '5@s',
    overflow: 'hidden',
    justifyContent: 'flex-end',
    backgroundColor: Colors.gray2,
  },
  faded: { opacity: 0.2 },
  shade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: '50%' },
  label: { margin: '6@s', textAlign: 'center', color: Colors.white },
})
