import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { Strings } from '@/core/Strings'
import { Colors } from '@/theme/Colors'
import { Icon } from '@/theme/Icon'
import { ScaledSheet, scale } from '@/theme/scale'

/** Opens what can be bought for a campaign. */
export const UpgradesButton = ({ onPress }: { onPress: () => void }) => (
  <TouchableOpacityDebounced
    style={styles.pill}
    onPress={onPress}
    hitSlop={8}
    accessibilityLabel={Strings.label_upgrades}
  >
    <Icon name="razzo" size={scale(20)} color={Colors.white} />
  </TouchableOpacityDebounced>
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
