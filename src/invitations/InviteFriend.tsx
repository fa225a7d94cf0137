import { PureComponent } from 'react'
import { View } from 'react-native'
import type { ConnectedProps } from 'react-redux'
import { type TabValue, TabView } from '@/components/TabView'
import { Strings } from '@/core/Strings'
import { messageIsOpen, showMessage } from '@/navigation/message'
import type { SceneProps } from '@/navigation/SceneRoute'
import { getInviteCodeData } from '@/store/ActionCreators'
import { connect } from '@/store/connect'
import { Spinner } from '@/theme/Spinner'
import { ConfirmInvitation } from './ConfirmInvitation'
import { InsertCodeFullScreen } from './InsertCodeFullScreen'
import { InviteFriendStyle } from './InviteFriendStyle'
import { MyInvitations } from './MyInvitations'

const bound = connect(({ inviteCode: { data, loading, error } }) => ({ data, loading, error }), { getInviteCodeData })

interface Props extends ConnectedProps<typeof bound>, SceneProps {}

const CONFIRM = 0

const tabs = [{ title: Strings.label_invite_confirm }, { title: Strings.label_my_invitations }]

/** By whom the user was invited, and whom the user invites. */
class Invitations extends PureComponent<Props, { filter: TabValue }> {
  state = { filter: CONFIRM }
  private timer?: ReturnType<typeof setTimeout>

  componentDidMount() {
    setTimeout(this.props.getInviteCodeData, 300) // the scene slides in first
  }

  componentDidUpdate({ error }: Props) {
    if (this.isStuck && !error) this.timer = setTimeout(this.offerReload, 100)
  }

  componentWillUnmount() {
    clearTimeout(this.timer)
  }

  private get isStuck() {
    return this.props.error && !this.props.data
  }

  private offerReload = () => {
    const { getInviteCodeData, scene } = this.props
    // What concerns the whole app has a popup of its own by now; this one follows it.
    if (messageIsOpen()) return scene.onSight((isInSight) => isInSight && this.isStuck && this.offerReload())
    showMessage({
      title: Strings.message_error_title,
      message: Strings.message_error_reload,
      closable: false,
      showCancelButton: true,
      cancelText: Strings.label_back,
      onCancel: scene.leave,
      showConfirmButton: true,
      confirmText: Strings.message_reload,
      onConfirm: () => getInviteCodeData(),
    })
  }

  private changeTab = (filter: TabValue) => this.setState({ filter })

  render() {
    const { data, loading, error, getInviteCodeData } = this.props
    if (!data) return <Spinner />
    const mayConfirm = data.haveFriendCode || !data.registerForMoreThan24Hours
    if (!mayConfirm) return <MyInvitations data={data} loading={loading} error={error} />
    const { filter } = this.state
    return (
      <View style={InviteFriendStyle.page}>
        <View style={InviteFriendStyle.filter}>
          <TabView tabs={tabs} index={filter} callback={this.changeTab} />
        </View>
        {filter !== CONFIRM ? (
          <MyInvitations data={data} loading={loading} error={error} />
        ) : data.haveFriendCode ? (
          <ConfirmInvitation data={data} />
        ) : (
          <InsertCodeFullScreen refreshInviteCodeData={getInviteCodeData} />
        )}
      </View>
    )
  }
}

export const InviteFriend = bound(Invitations)
