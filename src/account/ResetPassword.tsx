import { PureComponent } from 'react'
import { Text, View } from 'react-native'
import { CustomButton } from '@/components/CustomButton'
import { CustomTextInput } from '@/components/CustomTextInput'
import { CustomTextInputStyle } from '@/components/CustomTextInputStyle'
import { Strings } from '@/core/Strings'
import { validateEmail } from '@/core/validation'
import { showMessage } from '@/navigation/message'
import type { SceneProps } from '@/navigation/SceneRoute'
import { standardBar } from '@/navigation/standardBar'
import { KeyboardAvoiding } from '@/platform/KeyboardAvoiding'
import { AccountService } from '@/session/AccountService'
import { Colors } from '@/theme/Colors'
import { CommonStyle } from '@/theme/CommonStyle'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet } from '@/theme/scale'
import { SettingsStyle } from '@/theme/sheets/SettingsStyle'
import { FormFrame } from './FormFrame'

interface State {
  email: string
  loading: boolean
}

const noBackButton = { action: () => {} }

/** Has a link to a new password sent to the account's address. */
export class ResetPassword extends PureComponent<SceneProps, State> {
  state: State = { email: '', loading: false }

  private setLoading(loading: boolean) {
    this.setState({ loading })
    this.props.scene.setParams({ leftAction: loading ? noBackButton : standardBar.leftAction })
  }

  private send = async () => {
    this.setLoading(true)
    const sent = await AccountService.sendResetPasswordEmail(this.state.email).then(
      () => true,
      () => false,
    )
    this.setLoading(false)
    if (sent)
      showMessage({
        title: Strings.label_reset_password,
        titleColor: Colors.black,
        message: Strings.text_send_email_forgot_your_password,
        onBackButtonPress: () => true,
        onClose: this.props.scene.leave,
      })
    else
      showMessage({
        title: Strings.message_error_title,
        titleColor: Colors.black,
        message: Strings.message_error_try_again,
      })
  }

  render() {
    const { email, loading } = this.state
    return (
      <KeyboardAvoiding style={[CommonStyle.flexTotal, CommonStyle.backgroundColorWhite]}>
        <FormFrame
          footer={
            <CustomButton
              text={Strings.label_reset_password}
              disabled={!validateEmail(email)}
              disabledStyle={styles.button}
              buttonStyle={styles.button}
              loading={loading}
              onPress={this.send}
            />
          }
        >
          <Text style={[FontStyle.text_book_16, SettingsStyle.descBody]}>{Strings.text_forgot_your_password}</Text>
          <View style={CustomTextInputStyle.inputContainerStyle}>
            <CustomTextInput
              placeholder={Strings.placeholder_email}
              keyboardType="email-address"
              autoCorrect={false}
              autoCapitalize="none"
              hasClearButton
              loading={loading}
              editable={!loading}
              helpText={Strings.label_help_text_reset_password}
              onChangeText={(text) => this.setState({ email: text })}
              onSubmitEditing={validateEmail(email) ? this.send : undefined}
            />
          </View>
        </FormFrame>
      </KeyboardAvoiding>
    )
  }
}

const styles = ScaledSheet.create({ button: { paddingHorizontal: '15@s' } })
