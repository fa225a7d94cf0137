import { Pressable, StyleSheet, Text } from 'react-native'
import type { AppleButtonProps } from './AppleButton.types'

const LABELS: Record<string, string> = { it: 'Continua con Apple', es: 'Continuar con Apple' }

export function AppleButton({ cornerRadius, style, onPress }: AppleButtonProps) {
  return (
    <Pressable role="button" onPress={onPress} style={[styles.button, { borderRadius: cornerRadius }, style]}>
      <Text style={styles.label}>{LABELS[navigator.language.slice(0, 2)] ?? 'Continue with Apple'}</Text>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#000' },
  label: { color: '#fff', fontSize: 15, fontWeight: '500' },
})
