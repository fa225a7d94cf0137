import { Text, View } from 'react-native'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { Colors } from '@/theme/Colors'
import { CommonStyle } from '@/theme/CommonStyle'
import { FontStyle } from '@/theme/FontStyle'
import { type GlyphName, Icon } from '@/theme/Icon'
import { ScaledSheet, scale } from '@/theme/scale'
import { MenuStyle as looks } from '@/theme/sheets/MenuStyle'

interface Props {
  title: string
  icon: GlyphName
  /** The colour behind the icon. */
  color: string
  /** Shows a red dot. */
  hasNews: boolean
  onPress: () => void
}

export const MenuRow = ({ title, icon, color, hasNews, onPress }: Props) => (
  <TouchableOpacityDebounced style={looks.containerBoxSwitchButton} onPress={onPress}>
    <View style={[looks.containerBoxIconRounded, { backgroundColor: color }]}>
      <Icon name={icon} size={scale(20)} color={Colors.white} />
      {hasNews && <View testID="news" style={[CommonStyle.redCircle, styles.news]} />}
    </View>
    <Text style={[FontStyle.text_regular_14_lh16, looks.containerBoxButtonText]}>{title}</Text>
    <Icon name="forward" size={scale(20)} color={Colors.black} />
  </TouchableOpacityDebounced>
)

const styles = ScaledSheet.create({
  news: { position: 'absolute', top: 0, right: '-2@s', marginTop: 0, marginRight: 0, marginBottom: 0 },
})
