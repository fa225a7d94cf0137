import { FilterHeight } from '@/theme/sizes'
import { Colors } from '../Colors'
import { ScaledSheet } from '../scale'

export const TabViewStyle = ScaledSheet.create({
  fullWidth: { width: '100%' },
  content: { flex: 1 },
  header: { flexDirection: 'row', width: '100%', height: FilterHeight, backgroundColor: Colors.white },
  inner: { flex: 1 },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center' },
})
