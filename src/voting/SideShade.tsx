import { Gradient } from '@/platform/Gradient'
import { Colors } from '@/theme/Colors'
import { ScaledSheet } from '@/theme/scale'

const toRight = { start: { x: 0, y: 0.5 }, end: { x: 1, y: 0.5 } }

/** Darkens a picture's right edge, so that the white buttons there can be seen on bright pictures. */
export const SideShade = () => (
  <Gradient
    pointerEvents="none"
    {...toRight}
    colors={[Colors.totalBlack_o0, Colors.totalBlack_o3]}
    style={styles.shade}
  />
)

const styles = ScaledSheet.create({ shade: { position: 'absolute', top: 0, bottom: 0, right: 0, width: '90@s' } })
