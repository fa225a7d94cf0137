import { type ImageStyle, type StyleProp, View } from 'react-native'
import { GlyphButton } from '@/components/GlyphButton'
import { ImagePH } from '@/components/ImagePH'
import { Colors } from '@/theme/Colors'
import { CommonStyle } from '@/theme/CommonStyle'
import { ScaledSheet, scale } from '@/theme/scale'

interface Props {
  source: { uri: string }
  imageStyle?: StyleProp<ImageStyle>
  resizeMode?: string
  /** Called by a button that removes the picture; without it there is no button. */
  deleteCallback?: () => void
}

/** The picture of a post. */
export const PostImage = ({ source, imageStyle, resizeMode, deleteCallback }: Props) => (
  <View>
    <ImagePH source={source} resizeMode={resizeMode} style={imageStyle} />
    {deleteCallback && (
      <GlyphButton
        name="exit"
        size={scale(17)}
        color={Colors.white}
        style={[CommonStyle.floatingCloseButton, styles.close]}
        onPress={deleteCallback}
      />
    )}
  </View>
)

const styles = ScaledSheet.create({ close: { top: '16@s' } })
