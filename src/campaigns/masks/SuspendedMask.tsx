import waiting from '@/assets/campagna-in-approvazione.webp'
import { Strings } from '@/core/Strings'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { fromTopRight, Mask, MaskText } from './Mask'
import { MaskPicture } from './MaskPicture'

const colors = [Colors.maskendGradientUpgradeUnlock_o, Colors.maskViolet_o]

export const SuspendedMask = () => (
  <Mask colors={colors} {...fromTopRight}>
    <MaskPicture source={waiting} />
    <MaskText style={FontStyle.text_book_14}>{Strings.message_campaign_waiting}</MaskText>
  </Mask>
)
