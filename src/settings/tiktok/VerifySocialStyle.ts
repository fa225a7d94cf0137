import { Colors } from '@/theme/Colors'
import { ScaledSheet } from '@/theme/scale'

/** Shared by the three steps of the verification. */
export const styles = ScaledSheet.create({
  content: { flexGrow: 1, alignItems: 'center', paddingHorizontal: '24@s', paddingTop: '20@s', paddingBottom: '25@s' },
  logo: { width: '60@s', height: '60@s', marginBottom: '15@s' },
  title: { textAlign: 'center' },
  subtitle: { marginTop: '10@s', textAlign: 'center', color: Colors.gray2 },
  footer: { alignSelf: 'stretch', alignItems: 'center', marginTop: 'auto', paddingTop: '25@s', gap: '12@s' },
  blue: { color: Colors.blue },
})
