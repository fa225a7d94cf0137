import { type StyleProp, Text, type ViewStyle } from 'react-native'
import { ImageRounded } from '@/components/ImageRounded'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { UserLevelImage } from '@/components/UserLevelImage'
import { goToOtherProfile } from '@/navigation/openers'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet, scale } from '@/theme/scale'
import type { CampaignOwnerRecord } from './records'

export const OwnerBoxHeight = scale(30)
export const OwnerImageHeight = scale(35)

interface Props extends CampaignOwnerRecord {
  /** Diameter of the picture. */
  size?: number
  style?: StyleProp<ViewStyle>
}

/** A campaign's owner. A tap opens their profile, except for brands, which have none, and for owners without an id. */
export function CampaignOwner({ id, name, picture, level, isBrand, size = OwnerImageHeight, style }: Props) {
  return (
    <TouchableOpacityDebounced
      style={[styles.row, style]}
      disabled={isBrand || !id}
      onPress={() => goToOtherProfile(id)}
    >
      {isBrand ? (
        <ImageRounded uri={picture} size={size} />
      ) : (
        <UserLevelImage uri={picture} size={size} level={level} sizeCard />
      )}
      <Text numberOfLines={1} style={[FontStyle.text_medium_13, styles.name]}>
        {name}
      </Text>
    </TouchableOpacityDebounced>
  )
}

const styles = ScaledSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: OwnerBoxHeight },
  name: { flexShrink: 1, marginLeft: 5, color: Colors.gray11 },
})
