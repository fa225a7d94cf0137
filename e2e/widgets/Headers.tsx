import { Text, View } from 'react-native'
import photo from '@/assets/placeholder.jpg'
import { GlyphButton } from '@/components/GlyphButton'
import { SceneHeader } from '@/components/SceneHeader'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { RemoteImage } from '@/platform/RemoteImage'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet } from '@/theme/scale'
import type { PageProps } from './Widgets'

export const Headers = ({ onEvent }: PageProps) => (
  <View style={styles.page}>
    <SceneHeader hasShadow title="Write something" onBack={() => onEvent('back')}>
      <TouchableOpacityDebounced onPress={() => onEvent('publish')}>
        <Text style={[FontStyle.text_book_13_ls02, styles.link]}>Publish</Text>
      </TouchableOpacityDebounced>
    </SceneHeader>
    <SceneHeader title="A title that is as long as titles of campaigns can be" onBack={() => onEvent('back')}>
      <GlyphButton name="magnify" onPress={() => onEvent('magnify')} />
      <GlyphButton name="dots" onPress={() => onEvent('dots')} />
    </SceneHeader>
    <SceneHeader isClose onBack={() => onEvent('close')} />
    <View>
      <SceneHeader overPicture title="Photos in the challenge" onBack={() => onEvent('back')} />
      <RemoteImage source={photo} style={styles.picture} />
    </View>
  </View>
)

const styles = ScaledSheet.create({
  page: { gap: '20@s' },
  link: { color: Colors.blue },
  picture: { width: '100%', height: '150@s' },
})
