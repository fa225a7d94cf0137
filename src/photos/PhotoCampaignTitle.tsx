import { type StyleProp, Text, type TextStyle } from 'react-native'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { isLoggedIn } from '@/core/GlobalState'
import { Router } from '@/navigation/Router'
import { modalauthentication } from '@/session/signIn'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { scale } from '@/theme/scale'

interface Props {
  campaignId: number
  title: string
  /** False once the campaign's owner is gone. */
  enabled: boolean
  /** While it leads anywhere. */
  textStyle?: StyleProp<TextStyle>
}

/** The title of a photo's campaign, and the way to it. */
export function PhotoCampaignTitle({ campaignId, title, enabled, textStyle }: Props) {
  const open = () => (isLoggedIn() ? Router.jump('campaignDetails', { id: campaignId }) : modalauthentication())
  const look = enabled ? [{ color: Colors.blue }, textStyle] : { color: Colors.gray4 }
  const text = (
    <Text numberOfLines={1} style={[FontStyle.text_medium_12, { lineHeight: scale(16) }, look]}>
      {title}
    </Text>
  )
  return enabled ? <TouchableOpacityDebounced onPress={open}>{text}</TouchableOpacityDebounced> : text
}
