import type { ReactNode } from 'react'
import { Text, View } from 'react-native'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet } from '@/theme/scale'

/** A named group of samples. */
export const Section = ({ title, row, children }: { title: string; row?: boolean; children: ReactNode }) => (
  <View style={styles.section}>
    <Text style={[FontStyle.text_medium_12, styles.title]}>{title}</Text>
    <View style={row ? styles.row : undefined}>{children}</View>
  </View>
)

const styles = ScaledSheet.create({
  section: { paddingHorizontal: '15@s', paddingBottom: '15@s' },
  title: { marginBottom: '6@s', color: Colors.gray2 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: '8@s' },
})
