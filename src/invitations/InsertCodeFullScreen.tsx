import { PureComponent } from 'react'
import { device } from '@/platform/device'
import { Colors } from '@/theme/Colors'
import { Spinner } from '@/theme/Spinner'
import { CodeForm, SaveButton } from './CodeForm'
import { CodePage } from './CodePage'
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
    const spinner = this.state.loading ? (
      <Spinner size={device.os === 'ios' ? 'small' : 'large'} color={Colors.blue} />
    ) : undefined
    return (
      <CodePage footer={<SaveButton onPress={this.setFriendCode}>{spinner}</SaveButton>}>
        <CodeForm credits={100} onChangeCode={this.changeCode} onSubmit={this.setFriendCode} />
      </CodePage>
    )
  }
}
