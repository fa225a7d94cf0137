import { View } from 'react-native'
import { CustomButton } from '@/components/CustomButton'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet, scale } from '@/theme/scale'

interface Props {
  text: string
  onPress: () => void
  /** The picture of the user's entry. */
  thumbnail?: string
  isWhite?: boolean
  /** Closer to the text above it. */
  isMedium?: boolean
}

export const MaskButton = ({ text, onPress, thumbnail, isWhite, isMedium }: Props) => (
  <View style={[styles.place, isMedium && styles.close]}>
    <CustomButton
      type={isWhite ? 'primary-white' : 'primary'}
      text={text}
      onPress={onPress}
      thumbnail={thumbnail}
      thumbnailSize={scale(28)}
      buttonStyle={styles.button}
      textStyle={[FontStyle.text_book_12, styles.text, { color: isWhite ? Colors.blue : Colors.white }]}
    />
  </View>
)

const styles = ScaledSheet.create({
  place: { marginTop: '15@s', alignSelf: 'center' },
  close: { marginTop: '6@s' },
  button: {
    width: 'auto',
    minWidth: '125@s',
    height: '36@s',
    borderRadius: '18@s',
    paddingHorizontal: '4@s',
    justifyContent: 'flex-start',
  },
  text: { flexGrow: 1, marginHorizontal: '6@s', textAlign: 'center' },
})
