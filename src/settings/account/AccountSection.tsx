import { PureComponent } from 'react'
import { ScrollView } from 'react-native'
import { type ConnectedProps, connect } from 'react-redux'
import { GLOBAL_OPEN_IG_BUSINESS_MODAL, GlobalState } from '@/core/GlobalState'
import { Strings } from '@/core/Strings'
import { whenChanged } from '@/navigation/changes'
import { showError } from '@/navigation/message'
import { Router } from '@/navigation/Router'
import { setSocialInfo } from '@/store/ActionCreators'
import { Colors } from '@/theme/Colors'
import { CommonStyle } from '@/theme/CommonStyle'
import { Spinner } from '@/theme/Spinner'
import type { SettingsRecord } from '../records'
import { SettingsBlock } from '../SettingsBlock'
import { SettingsRow } from '../SettingsRow'
import { SettingsService } from '../SettingsService'
import { EnvironmentSwitch } from './EnvironmentSwitch'

const bound = connect(null, { setSocialInfo })

interface Props extends ConnectedProps<typeof bound> {
  igBasicErrorMessage?: string
}

interface State {
  loading: boolean
  settings: SettingsRecord
}

/** The account's own data, and the ways to change them. */
class Section extends PureComponent<Props, State> {
  state: State = { loading: true, settings: {} }
  private turn = 0
  private toldError?: string
  private unfollow?: () => void

  componentDidMount() {
    this.tellError()
    this.loadSettings()
    this.unfollow = whenChanged('settings', () => {
      this.setState({ loading: true })
      this.loadSettings()
    })
  }

  componentDidUpdate() {
    this.tellError()
  }

  componentWillUnmount() {
    this.unfollow?.()
  }

  /** Of a link that led here; the same one isn't told again. */
  private tellError() {
    const { igBasicErrorMessage } = this.props
    if (!igBasicErrorMessage || igBasicErrorMessage === this.toldError) return
    this.toldError = igBasicErrorMessage
    showError(igBasicErrorMessage)
  }

  private async loadSettings() {
    const turn = ++this.turn
    const settings = await SettingsService.requestSettings().catch(() => null) // the rows stay as they are
    if (turn !== this.turn) return
    this.setState((state) => ({ loading: false, settings: settings ?? state.settings }))
    if (!settings) return
    this.props.setSocialInfo(settings)
    // Only the social accounts can answer it.
    if (!Router.isOpen('socialSection')) GlobalState.set({ [GLOBAL_OPEN_IG_BUSINESS_MODAL]: false })
  }

  private onChangeEmail = (email: string) =>
    this.setState(({ settings }) => ({
      settings: { ...settings, new_email: email === settings.email ? null : email },
    }))

  private changeEmail = () => {
    const { email, new_email } = this.state.settings
    Router.push('changeEmail', {
      title: email ? Strings.label_change_email : Strings.label_confirm_email,
      isFirstTimeEmailInsert: !email,
      onChange: this.onChangeEmail,
      email: email ?? '',
      new_email: new_email ?? null,
    })
  }

  private changePassword = () => Router.push('changePassword', { hasPassword: this.state.settings.has_password })

  private changePhone = () => Router.push('phoneNumber', { hasNumber: !!this.state.settings.phone })

  private deleteUser = () => Router.jump('deleteUser', { account_name: this.state.settings.account_name ?? '' })

  private renderEmail() {
    const { email, new_email } = this.state.settings
    return (
      <SettingsBlock title={Strings.label_email_connection} hasLine>
        <SettingsRow
          title={email || new_email || Strings.label_insert_email}
          helpText={
            new_email
              ? Strings.formatString(Strings.message_email_inserted, new_email)
              : Strings.message_email_information_received
          }
          helpColor={typeof new_email === 'string' ? Colors.orange4 : undefined}
          onPress={this.changeEmail}
        />
      </SettingsBlock>
    )
  }

  private renderPassword() {
    const { has_password } = this.state.settings
    return (
      <SettingsBlock title={Strings.placeholder_password} hasLine>
        <SettingsRow
          title={has_password ? Strings.title_change_password : Strings.title_set_password}
          helpText={has_password ? Strings.text_help_change_password : Strings.text_help_create_password}
          onPress={this.changePassword}
        />
      </SettingsBlock>
    )
  }

  private renderPhone() {
    const { phone, isPossibleUpdatePhone, dayToUpdatePhone = 0 } = this.state.settings
    const change = isPossibleUpdatePhone
      ? Strings.message_manage_change_phone
      : Strings.formatString(Strings.text_help_change_phone, dayToUpdatePhone)
    return (
      <SettingsBlock title={Strings.placeholder_phone} hasLine>
        <SettingsRow
          title={phone || Strings.title_set_phone}
          helpText={phone ? change : Strings.text_help_create_phone}
          onPress={isPossibleUpdatePhone ? this.changePhone : undefined}
        />
      </SettingsBlock>
    )
  }

  render() {
    const { loading, settings } = this.state
    if (loading) return <Spinner />
    return (
      <ScrollView style={CommonStyle.backgroundColorWhite} showsVerticalScrollIndicator={false}>
        {this.renderEmail()}
        {this.renderPassword()}
        {this.renderPhone()}
        <SettingsBlock hasLine={settings.is_beta}>
          <SettingsRow title={Strings.label_delete_account} onPress={this.deleteUser} />
        </SettingsBlock>
        {settings.is_beta && <EnvironmentSwitch environments={settings.enabled_testing_branches ?? []} />}
      </ScrollView>
    )
  }
}

export const AccountSection = bound(Section)
