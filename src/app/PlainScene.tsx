import { Text, View } from 'react-native'
import { GlyphButton } from '@/components/GlyphButton'
import { Strings } from '@/core/Strings'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet } from '@/theme/scale'

interface Props {
  sceneKey: string
  /** Absent for a scene that has no screen yet. */
  onRetry?: () => void
  /** Not for tabs. */
  onBack?: () => void
}

/** Shown instead of a screen that couldn't be loaded, that has failed, or that doesn't exist yet. */
export function PlainScene({ sceneKey, onRetry, onBack }: Props) {
  return (
    <View style={styles.page}>
      <Text style={[FontStyle.text_book_16, styles.text]}>{onRetry ? Strings.message_error_try_again : sceneKey}</Text>
      <View style={styles.actions}>
        {onBack && <GlyphButton name="back" onPress={onBack} />}
        {onRetry && <GlyphButton name="update" color={Colors.blue} onPress={onRetry} />}
      </View>
    </View>
  )
}

const styles = ScaledSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: Colors.white },
  text: { textAlign: 'center', marginHorizontal: '24@s' },
  actions: { flexDirection: 'row', gap: '24@s', marginTop: '16@s' },
})
