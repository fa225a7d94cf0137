import { StyleSheet, View } from 'react-native'
import { PaddingFromTop } from '@/theme/sizes'

/** A transparent strip where the phone shows its status bar. */
export const CustomStatusBar = () => <View pointerEvents="none" style={styles.strip} />

const styles = StyleSheet.create({
  strip: { position: 'absolute', top: 0, left: 0, right: 0, height: PaddingFromTop, zIndex: 9999 },
})
