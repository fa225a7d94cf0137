import { PureComponent } from 'react'
import { type StyleProp, Text, type TextStyle, View, type ViewStyle } from 'react-native'
import type { ConnectedProps } from 'react-redux'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { Strings } from '@/core/Strings'
import { toggleConfirmFollower } from '@/store/ActionCreators'
import { connect } from '@/store/connect'
import { FontStyle } from '@/theme/FontStyle'
import { FollowButtonStyle } from '@/theme/sheets/FollowButtonStyle'

const bound = connect(null, { toggleConfirmFollower })

interface Props extends ConnectedProps<typeof bound> {
  /** Who asks to follow the viewer. */
  id: number
  /** Before the answer is sent: the host puts a follow button in place of the two. */
  onPress?: () => void
  acceptStyle?: StyleProp<ViewStyle>
  acceptTextStyle?: StyleProp<TextStyle>
  rejectStyle?: StyleProp<ViewStyle>
  rejectTextStyle?: StyleProp<TextStyle>
}

class ConfirmFollower extends PureComponent<Props> {
  private answer(confirm: 0 | -1) {
    this.props.onPress?.()
    this.props.toggleConfirmFollower({ id: this.props.id, confirm })
  }

  private accept = () => this.answer(0)

  private reject = () => this.answer(-1)

  render() {
    const { acceptStyle, acceptTextStyle, rejectStyle, rejectTextStyle } = this.props
    const { containerButtons, whiteText, grayText } = FollowButtonStyle
    return (
      <View style={containerButtons}>
        <TouchableOpacityDebounced style={acceptStyle} onPress={this.accept}>
          <Text style={[FontStyle.text_book_12, acceptTextStyle, whiteText]}>
            {Strings.label_following_accept_short}
          </Text>
        </TouchableOpacityDebounced>
        <TouchableOpacityDebounced style={rejectStyle} onPress={this.reject}>
          <Text style={[FontStyle.text_book_12, rejectTextStyle, grayText]}>{Strings.label_following_reject}</Text>
        </TouchableOpacityDebounced>
      </View>
    )
  }
}

/** The two answers to a user's request to follow the viewer. */
export const ConfirmFollowerButtons = bound(ConfirmFollower)
