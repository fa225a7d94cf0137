import { type StyleProp, View, type ViewStyle } from 'react-native'
import { Colors } from '@/theme/Colors'
import { type GlyphName, Icon } from '@/theme/Icon'
import { ScaledSheet, scale } from '@/theme/scale'

interface Props {
  iconName: GlyphName
  iconColor: string
  style?: StyleProp<ViewStyle>
}

/** A round icon in the bottom right corner of a photo. */
export const CampaignDetailsPhotoIcon = ({ iconName, iconColor, style }: Props) => (
  <View style={[styles.circle, style]}>
    <Icon name={iconName} size={scale(14)} color={iconColor} accessibilityLabel={iconName} />
  </View>
)

const styles = ScaledSheet.create({
  circle: {
    position: 'absolute',
    right: '5@s',
    bottom: '5@s',
    width: '24@s',
    height: '24@s',
    borderRadius: '12@s',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.black,
  },
})
