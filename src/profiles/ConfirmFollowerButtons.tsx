import { type StyleProp, Text, type TextStyle, View, type ViewStyle } from 'react-native'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { Strings } from '@/core/Strings'
import { toggleConfirmFollower } from '@/store/ActionCreators'
import { store } from '@/store/store'
import { FontStyle } from '@/theme/FontStyle'
import { FollowButtonStyle } from '@/theme/sheets/FollowButtonStyle'

interface Props {
  /** The user who wants to follow the viewer. */
  id: number
  /** Called before the answer is sent. */
  onPress?: () => void
  acceptStyle?: StyleProp<ViewStyle>
  acceptTextStyle?: StyleProp<TextStyle>
  rejectStyle?: StyleProp<ViewStyle>
  rejectTextStyle?: StyleProp<TextStyle>
}

const { containerButtons, whiteText, grayText } = FollowButtonStyle

/** Accepts or rejects a user's request to follow the viewer. */
export function ConfirmFollowerButtons({ id, onPress, ...looks }: Props) {
  const answer = (confirm: 0 | -1) => {
    onPress?.()
    store.dispatch(toggleConfirmFollower({ id, confirm }))
  }
  return (
    <View style={containerButtons}>
      <TouchableOpacityDebounced style={looks.acceptStyle} onPress={() => answer(0)}>
        <Text style={[FontStyle.text_book_12, looks.acceptTextStyle, whiteText]}>
          {Strings.label_following_accept_short}
        </Text>
      </TouchableOpacityDebounced>
      <TouchableOpacityDebounced style={looks.rejectStyle} onPress={() => answer(-1)}>
        <Text style={[FontStyle.text_book_12, looks.rejectTextStyle, grayText]}>{Strings.label_following_reject}</Text>
      </TouchableOpacityDebounced>
    </View>
  )
}
