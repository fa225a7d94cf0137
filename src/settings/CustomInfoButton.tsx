import { GlyphButton } from '@/components/GlyphButton'
import { showMessage } from '@/navigation/message'
import { Colors } from '@/theme/Colors'
import { scale } from '@/theme/scale'
import { CustomInfoButtonStyle as looks } from '@/theme/sheets/CustomInfoButtonStyle'

interface Props {
  title: string
  message: string
}

/** A help button, which shows `message` in a popup. */
export const CustomInfoButton = ({ title, message }: Props) => (
  <GlyphButton
    name="help"
    label={title}
    size={scale(17)}
    color={Colors.gray4}
    style={[looks.iconView, looks.iconInfo]}
    onPress={() => showMessage({ title, titleColor: Colors.black, message })}
  />
)
