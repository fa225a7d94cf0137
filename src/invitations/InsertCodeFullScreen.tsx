import { PureComponent } from 'react'
import { ScrollView, View } from 'react-native'
import { device } from '@/platform/device'
import { KeyboardAvoiding } from '@/platform/KeyboardAvoiding'
import { Colors } from '@/theme/Colors'
import { Spinner } from '@/theme/Spinner'
import { CodeForm, CodePage, SaveButton } from './CodeForm'
import { InsertCodeStyle as looks } from './InsertCodeStyle'
import { sendFriendCode } from './sendFriendCode'

interface Props {
  /** Called once a code was accepted. */
  refreshInviteCodeData?: () => void
}

interface State {
  /** Null until something is typed. */
  code: string | null
  loading: boolean
}

/** Where a user who has just registered enters a friend's code later on. */
export class InsertCodeFullScreen extends PureComponent<Props, State> {
  state: State = { code: null, loading: false }

  private changeCode = (code: string) => this.setState({ code })

  private setFriendCode = async () => {
    if (this.state.loading) return // the service would refuse the second one, though the first was accepted
    this.setState({ loading: true })
    const isAccepted = await sendFriendCode(this.state.code, 'message')
    this.setState({ loading: false })
    if (isAccepted) this.props.refreshInviteCodeData?.()
  }

  render() {
    return (
      <CodePage>
        <KeyboardAvoiding style={looks.page}>
          <ScrollView contentContainerStyle={looks.content} keyboardShouldPersistTaps="handled">
            <CodeForm credits={100} onChangeCode={this.changeCode} />
          </ScrollView>
          <View style={looks.footer}>
            <SaveButton onPress={this.setFriendCode}>
              {this.state.loading ? (
                <Spinner size={device.os === 'ios' ? 'small' : 'large'} color={Colors.blue} />
              ) : undefined}
            </SaveButton>
          </View>
        </KeyboardAvoiding>
      </CodePage>
    )
  }
}
