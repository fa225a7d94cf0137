import { Pressable, Text, View } from 'react-native'
import { Strings } from '@/core/Strings'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { Icon } from '@/theme/Icon'
import { Spinner } from '@/theme/Spinner'
import { ScaledSheet } from '@/theme/scale'
import { spokenGlyph } from '@/theme/spokenGlyph'

interface Props {
  sceneKey: string
  /** The scene has no screen yet. */
  unbuilt: boolean
  failed: boolean
  onRetry: () => void
  /** Not for tabs. */
  onBack?: () => void
}

/** Stands in for a screen that isn't there: still loading, not to be had, failed, or not built yet. */
export function PlainScene({ sceneKey, unbuilt, failed, onRetry, onBack }: Props) {
  if (!unbuilt && !failed) return <Spinner style={styles.page} />
  return (
    <View style={styles.page}>
      <Text style={[FontStyle.text_book_16, styles.text]}>{unbuilt ? sceneKey : Strings.message_error_try_again}</Text>
      <View style={styles.actions}>
        {onBack && (
          <Pressable accessibilityRole="button" accessibilityLabel={spokenGlyph('back')} onPress={onBack}>
            <Icon name="back" size={24} color={Colors.black} />
          </Pressable>
        )}
        {failed && (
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
