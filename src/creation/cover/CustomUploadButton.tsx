import { type StyleProp, Text, View, type ViewStyle } from 'react-native'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { Icon } from '@/theme/Icon'
import { ScaledSheet, scale } from '@/theme/scale'

interface Props {
  title: string
  onPress: () => void
  containerStyle?: StyleProp<ViewStyle>
}

/** A grey area with a button to add a picture. */
export const CustomUploadButton = ({ title, onPress, containerStyle }: Props) => (
  <TouchableOpacityDebounced style={[styles.area, containerStyle]} onPress={onPress}>
    <View style={styles.circle}>
      <Icon name="photo" size={scale(16)} color={Colors.white} />
    </View>
    <Text style={[FontStyle.text_book_13_ls02, styles.title]}>{title}</Text>
  </TouchableOpacityDebounced>
)

const styles = ScaledSheet.create({
  area: {
    width: '100%',
    height: '160@s',
    borderRadius: '10@s',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.gray7,
  },
  circle: {
    width: '30@s',
    height: '30@s',
    borderRadius: '15@s',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.blue,
  },
  title: { marginTop: '8@s', color: Colors.blue },
})
