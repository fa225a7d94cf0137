import { Text, View } from 'react-native'
import { TextRegular15LH20 } from '@/components/typography'
import { RemoteImage } from '@/platform/RemoteImage'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet, WindowWidth } from '@/theme/scale'

interface Props {
  title: string
  text: string
  /** The picture's URL. */
  uri: string
}

export const BoardingPage = ({ title, text, uri }: Props) => (
  <View style={styles.page}>
    <RemoteImage source={{ uri }} resizeMode="contain" style={styles.picture} />
    <View style={styles.texts}>
      <Text style={[FontStyle.text_medium_22_lh30, styles.title]}>{title}</Text>
      <TextRegular15LH20 colorText={Colors.gray2}>{text}</TextRegular15LH20>
    </View>
  </View>
)

const styles = ScaledSheet.create({
  page: { width: WindowWidth, height: '100%' },
  picture: { flex: 0.7, width: WindowWidth, marginTop: '20@s' },
  texts: { top: '20@s', zIndex: 1, width: WindowWidth, minHeight: '120@s', paddingHorizontal: '16@s' },
  title: { marginBottom: '5@s', color: Colors.blue },
})
