import { GlyphButton } from '@/components/GlyphButton'
import { Strings } from '@/core/Strings'
import { Colors } from '@/theme/Colors'
import { ScaledSheet, scale } from '@/theme/scale'

export const UpgradesButton = ({ onPress }: { onPress: () => void }) => (
  <GlyphButton
    name="razzo"
    label={Strings.label_upgrades}
    size={scale(20)}
    color={Colors.white}
    hitSlop={8}
    style={styles.pill}
    onPress={onPress}
  />
)

const styles = ScaledSheet.create({
  pill: {
    borderRadius: '15@s',
    paddingHorizontal: '10@s',
    paddingVertical: '1.3@s',
    backgroundColor: Colors.blue,
    zIndex: 20,
  },
})
