import { Pressable, Text, View } from 'react-native'
import { Strings } from '@/core/Strings'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { Icon } from '@/theme/Icon'
import { ScaledSheet } from '@/theme/scale'
import { spokenGlyph } from '@/theme/spokenGlyph'

interface Props {
  sceneKey: string
  /** Not for a scene that has no screen yet. */
  onRetry?: () => void
  /** Not for tabs. */
  onBack?: () => void
}

/** Stands in for a screen that isn't there: not to be had, failed, or not built yet. */
export function PlainScene({ sceneKey, onRetry, onBack }: Props) {
  return (
    <View style={styles.page}>
      <Text style={[FontStyle.text_book_16, styles.text]}>{onRetry ? Strings.message_error_try_again : sceneKey}</Text>
      <View style={styles.actions}>
        {onBack && (
          <Pressable accessibilityRole="button" accessibilityLabel={spokenGlyph('back')} onPress={onBack}>
            <Icon name="back" size={24} color={Colors.black} />
          </Pressable>
        )}
        {onRetry && (
          <Pressable accessibilityRole="button" accessibilityLabel={spokenGlyph('update')} onPress={onRetry}>
            <Icon name="update" size={24} color={Colors.blue} />
          </Pressable>
        )}
      </View>
    </View>
  )
}

const styles = ScaledSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: Colors.white },
  text: { textAlign: 'center', marginHorizontal: '24@s' },
  actions: { flexDirection: 'row', gap: '24@s', marginTop: '16@s' },
})
