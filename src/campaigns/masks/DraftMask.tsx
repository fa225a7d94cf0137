import { Colors } from '@/theme/Colors'
import { Icon } from '@/theme/Icon'
import { scale } from '@/theme/scale'
import { Mask } from './Mask'

const colors = [Colors.totalBlack_o7, Colors.totalBlack_o5]

export const DraftMask = () => (
  <Mask colors={colors} start={{ x: 0, y: 1 }} end={{ x: 0, y: 0 }}>
    <Icon name="edit" size={scale(60)} color={Colors.white_o} style={{ alignSelf: 'center' }} />
  </Mask>
)
