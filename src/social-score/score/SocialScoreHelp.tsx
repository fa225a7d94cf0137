import { ScrollView, Text, View } from 'react-native'
import { LoadFailed } from '@/components/LoadFailed'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { useLoaded } from '@/core/useLoaded'
import { showRefusal, whileHere } from '@/navigation/message'
import { openUrl } from '@/navigation/openers'
import { RemoteImage } from '@/platform/RemoteImage'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { glyphByName, Icon } from '@/theme/Icon'
import { Spinner } from '@/theme/Spinner'
import { ScaledSheet, scale } from '@/theme/scale'
import type { SocialScoreHelpRecord } from '../records'
import { SocialScoreService } from '../SocialScoreService'

const SocialScoreHelpRow = ({ title, linkUrl, imageUrl, ...look }: SocialScoreHelpRecord) => (
  <TouchableOpacityDebounced style={styles.row} onPress={() => openUrl(linkUrl, title)}>
    <View style={[styles.disc, { backgroundColor: look.iconBackgroundColor ?? Colors.transparent }]}>
      {imageUrl ? (
        <RemoteImage source={{ uri: imageUrl }} style={styles.picture} />
      ) : (
        <Icon name={glyphByName(look.iconName)} size={scale(20)} color={look.iconColor ?? Colors.white} />
      )}
    </View>
    <Text style={[FontStyle.text_book_14, styles.title]}>{title}</Text>
    <Icon name="forward" size={scale(20)} color={Colors.gray3} />
  </TouchableOpacityDebounced>
)

/** A list of links to pages that explain the score. */
export function SocialScoreHelp() {
  const { value, failure, load } = useLoaded(SocialScoreService.getSocialScoreHelp, () => whileHere(showRefusal))
  if (!value) return failure ? <LoadFailed onRetry={load} /> : <Spinner />
  return (
    <ScrollView>
      {value.map((page, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the list never changes
        <SocialScoreHelpRow key={index} {...page} />
      ))}
    </ScrollView>
  )
}

const styles = ScaledSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', padding: '16@s' },
  disc: { width: '32@s', height: '32@s', borderRadius: '16@s', alignItems: 'center', justifyContent: 'center' },
  picture: { width: '30@s', height: '30@s' },
  title: { flex: 1, marginLeft: '14@s', paddingRight: '35@s' },
})
