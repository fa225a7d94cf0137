import { Text } from 'react-native'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { FontStyle } from '@/theme/FontStyle'
import { Icon } from '@/theme/Icon'
import { ScaledSheet, scale } from '@/theme/scale'

interface Props {
  text: string
  onPress: () => void
}

/** The button above a list that loads earlier items. */
export const LoadingButton = ({ text, onPress }: Props) => (
  <TouchableOpacityDebounced style={styles.row} onPress={onPress}>
    <Icon name="update" size={scale(20)} />
    <Text style={FontStyle.text_regular_13}>{text}</Text>
  </TouchableOpacityDebounced>
)

const styles = ScaledSheet.create({
  row: { height: '50@s', flexDirection: 'row', alignItems: 'center', columnGap: '8@s', paddingHorizontal: '16@s' },
})
