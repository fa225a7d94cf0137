import { View } from 'react-native'
import { ImageRounded } from '@/components/ImageRounded'
import { Colors } from '@/theme/Colors'
import { Icon } from '@/theme/Icon'
import { scale } from '@/theme/scale'
import { AccountSectionStyle as looks } from '@/theme/sheets/AccountSectionStyle'

interface Props {
  picture: string
  /** Marks an account that is linked, or that must still be verified. */
  mark?: 'linked' | 'pending'
}

/** The picture of an account at a social network. */
export const AccountPicture = ({ picture, mark }: Props) => (
  <View>
    <ImageRounded uri={picture} size={scale(40)} />
    {mark && (
      <View style={mark === 'linked' ? looks.littleGreenCheck : looks.littleOrangeCheck}>
        <Icon name={mark === 'linked' ? 'v-circle' : 'warning'} size={scale(8)} color={Colors.white} />
      </View>
    )}
  </View>
)
