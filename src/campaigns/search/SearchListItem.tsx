import { Text } from 'react-native'
import { ImageRounded } from '@/components/ImageRounded'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { keyboard } from '@/platform/keyboard'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { Icon } from '@/theme/Icon'
import { ScaledSheet, verticalScale } from '@/theme/scale'

interface Props<Entry> {
  picture?: string | null
  text?: string
  /** Passed to `onPress`. */
  extraData: Entry
  onPress?: (entry: Entry) => void
}

export function SearchListItem<Entry>({ picture, text, extraData, onPress }: Props<Entry>) {
  const handlePress = () => {
    onPress?.(extraData)
    keyboard.dismiss()
  }
  return (
    <TouchableOpacityDebounced style={styles.row} onPress={handlePress}>
      {picture ? (
        <ImageRounded uri={picture} size={verticalScale(35)} />
      ) : (
        <Icon name="magnify" size={verticalScale(35)} color={Colors.gray6} />
      )}
      <Text numberOfLines={1} style={[FontStyle.text_medium_16, styles.text]}>
        {text}
      </Text>
    </TouchableOpacityDebounced>
  )
}

const styles = ScaledSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: '5@s', paddingVertical: '8@vs' },
  text: { flex: 1, marginLeft: '10@s', color: Colors.gray2 },
})
