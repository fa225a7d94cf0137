import { Text, View } from 'react-native'
import { Strings } from '@/core/Strings'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { Spinner } from '@/theme/Spinner'
import { ScaledSheet, scale } from '@/theme/scale'
import { baseNavbarHeight, PaddingFromTop } from '@/theme/sizes'
import { GlyphButton } from './GlyphButton'
import { TouchableOpacityDebounced } from './TouchableOpacityDebounced'

interface Props {
  onClose: () => void
  onConfirm: () => void
  isCropping: boolean
}

/** The bar above a picture that is being cropped. Its colours are for a black background. */
export const CropperBar = ({ onClose, onConfirm, isCropping }: Props) => (
  <View style={styles.bar}>
    <GlyphButton name="exit" size={scale(15)} color={Colors.white} onPress={onClose} />
    {isCropping ? (
      <Spinner size="small" color={Colors.accentGradientEnd4} style={styles.spinner} />
    ) : (
      <TouchableOpacityDebounced hitSlop={15} onPress={onConfirm}>
        <Text style={[FontStyle.text_book_16_l20, styles.confirm]}>{Strings.label_confirm}</Text>
      </TouchableOpacityDebounced>
    )}
  </View>
)

const styles = ScaledSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: baseNavbarHeight,
    paddingTop: PaddingFromTop,
    paddingHorizontal: '16@s',
  },
  confirm: { color: Colors.accentGradientEnd4 },
  spinner: { flex: 0, minWidth: 20 }, // otherwise it has no width in the browser
})
