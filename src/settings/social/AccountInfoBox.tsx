import { Text, View } from 'react-native'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { openUrl } from '@/navigation/openers'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { glyphByName, Icon } from '@/theme/Icon'
import { ScaledSheet, scale } from '@/theme/scale'
import type { SocialAccountRecord } from '../records'

/** Help links for a network that isn't linked. */
export function AccountInfoBox({ social: { infoBoxes = [] } }: { social: SocialAccountRecord }) {
  if (!infoBoxes.length) return null
  return (
    <View style={styles.box}>
      {infoBoxes.map(({ iconName, title, textLink, url }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: they have no id and keep their order
        <View key={index}>
          <View style={styles.line}>
            <Icon name={glyphByName(iconName)} size={scale(18)} color={Colors.gray2} />
            <Text style={[FontStyle.text_regular_13, styles.title]}>{title}</Text>
          </View>
          <TouchableOpacityDebounced style={styles.link} onPress={() => openUrl(url, textLink)}>
            <Text style={[FontStyle.text_regular_13, styles.linkText]}>{textLink}</Text>
          </TouchableOpacityDebounced>
        </View>
      ))}
    </View>
  )
}

const styles = ScaledSheet.create({
  box: { marginTop: '15@s', padding: '12@s', gap: '12@s', borderRadius: '2@s', backgroundColor: Colors.gray7 },
  line: { flexDirection: 'row', alignItems: 'center', gap: '5@s' },
  title: { flexShrink: 1, color: Colors.gray2 },
  link: { alignSelf: 'flex-start', marginLeft: '23@s', paddingVertical: '4@s' },
  linkText: { color: Colors.blue },
})
