import { PureComponent } from 'react'
import { ScrollView, Text, View } from 'react-native'
import { refusalOf } from '@/api/Api'
import { CustomButton } from '@/components/CustomButton'
import { CustomTextInput, type CustomTextInputProps } from '@/components/CustomTextInput'
import { Strings } from '@/core/Strings'
import { passwordAllowedSymbols } from '@/core/validation'
import { showError, showMessage } from '@/navigation/message'
import { Router } from '@/navigation/Router'
import type { SceneProps } from '@/navigation/SceneRoute'
import { KeyboardAvoiding } from '@/platform/KeyboardAvoiding'
import { Colors } from '@/theme/Colors'
import { CommonStyle } from '@/theme/CommonStyle'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet } from '@/theme/scale'
import { CredentialsService } from './CredentialsService'

interface Props extends SceneProps {
  /** Asks for the current password first. */
  hasPassword?: boolean
  /** Both from a reset link. */
  resetToken?: string
  email?: string
}

interface State {
  /** The current password has been checked, or there is none. */
  passwordValid: boolean
  loading: boolean
  oldPassword: string
  newPassword: string
  confirmationPassword: string
  oldPasswordError: boolean
  newPasswordError: boolean
}

const Password = (props: CustomTextInputProps) => (
  <CustomTextInput
    style={styles.field}
    secureTextEntry
    autoCorrect={false}
    autoCapitalize="none"
    helpLevel={props.hasError ? 'error' : undefined}
    {...props}
  />
)

const Label = ({ text }: { text: string }) => <Text style={[FontStyle.text_book_14, styles.label]}>{text}</Text>

/** Sets a new password, for a signed-in user or by a reset link. */
export class ChangePassword extends PureComponent<Props, State> {
  state: State = {
    passwordValid: !this.props.hasPassword,
    loading: false,
    oldPassword: '',
    newPassword: '',
    confirmationPassword: '',
    oldPasswordError: false,
    newPasswordError: false,
  }

  componentDidMount() {
    const { hasPassword, scene } = this.props
    scene.setParams({ title: hasPassword ? Strings.title_change_password : Strings.title_set_password })
  }

  private get canGoOn() {
    const { passwordValid, oldPassword, newPassword, confirmationPassword } = this.state
    return passwordValid ? newPassword.length >= 8 && confirmationPassword === newPassword : !!oldPassword
  }

  private send = async () => {
    if (!this.canGoOn || this.state.loading) return
    const { resetToken, email } = this.props
    const { passwordValid, oldPassword, newPassword, confirmationPassword } = this.state
    this.setState({ loading: true })
    try {
      const isAccepted = await CredentialsService.changePassword({
        oldPassword,
        password: newPassword,
        password_confirmation: confirmationPassword,
        resetToken,
        email,
      })
      if (isAccepted && passwordValid) return this.succeed() // still loading: a second press would be refused
      if (isAccepted) this.setState({ passwordValid: true })
      else showError(Strings.message_general_error)
    } catch (failure) {
      const message = refusalOf(failure)?.message
      if (message === 'wrong password') this.setState({ oldPasswordError: true })
      else if (message === 'password validation failed') this.setState({ newPasswordError: true })
      else showError(Strings.message_general_error)
    }
    this.setState({ loading: false })
  }

  private succeed() {
    showMessage({ title: Strings.message_save_info_title, message: Strings.message_password_modify })
    const { resetToken } = this.props
    // The user sees the popup for a moment, and needn't close it.
    setTimeout(() => {
      if (resetToken) return Router.reset('main')
      this.props.scene.leave() // a link may have led here without the menu
      Router.popTo('menu')
      setTimeout(() => Router.refresh({ refresh: true }), 10)
    }, 2000)
  }

  private renderOldPassword() {
    const { oldPasswordError } = this.state
    return (
      <>
        <Label text={Strings.placeholder_current_password} />
        <Password
          key="old"
          placeholder={Strings.placeholder_current_password}
          hasError={oldPasswordError}
          helpText={oldPasswordError ? Strings.message_password_wrong : undefined}
          onChangeText={(oldPassword) => this.setState({ oldPassword, oldPasswordError: false })}
          onSubmitEditing={this.send}
        />
      </>
    )
  }

  private renderNewPassword() {
    const { newPassword, confirmationPassword, newPasswordError } = this.state
    const differs = !!confirmationPassword && confirmationPassword !== newPassword
    return (
      <>
        <Label text={Strings.placeholder_new_password} />
        <Password
          key="new"
          placeholder={Strings.placeholder_new_password}
          hasError={newPasswordError}
          helpText={Strings.formatString(Strings.label_registration_password_help, passwordAllowedSymbols)}
          onChangeText={(text) => this.setState({ newPassword: text, newPasswordError: false })}
          onSubmitEditing={this.send}
        />
        <Password
          key="confirmation"
          placeholder={Strings.placeholder_confirm_password}
          hasError={differs}
          helpText={differs ? Strings.message_password_equal : undefined}
          onChangeText={(text) => this.setState({ confirmationPassword: text })}
          onSubmitEditing={this.send}
        />
      </>
    )
  }

  render() {
    const { passwordValid, loading } = this.state
    return (
      <KeyboardAvoiding style={[CommonStyle.flexTotal, CommonStyle.backgroundColorWhite]}>
        <ScrollView
          contentContainerStyle={styles.form}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
        >
          {passwordValid ? this.renderNewPassword() : this.renderOldPassword()}
        </ScrollView>
        <View style={styles.footer}>
          <CustomButton
            text={passwordValid ? Strings.label_set : Strings.label_next}
            disabled={!this.canGoOn}
            loading={loading}
            onPress={this.send}
          />
        </View>
      </KeyboardAvoiding>
    )
  }
}

const styles = ScaledSheet.create({
  form: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: '16@s' },
  label: { paddingHorizontal: '20@s', color: Colors.gray11 },
  field: { width: '100%', marginBottom: '10@s' },
  footer: { alignItems: 'center', paddingTop: '10@s', marginBottom: '35@s' },
})
