import { PureComponent } from 'react'
import { CustomButton } from '@/components/CustomButton'
import { CustomTextInput } from '@/components/CustomTextInput'
import { CustomTextInputStyle } from '@/components/CustomTextInputStyle'
import { Strings } from '@/core/Strings'
import { passwordAllowedSymbols, validatePassword } from '@/core/validation'
import { device } from '@/platform/device'
import { CredentialsService } from '../CredentialsService'
import { FormFrame } from '../FormFrame'
import { ExistenceCheck } from './ExistenceCheck'
import { FieldLabel } from './FieldLabel'
import type { StepProps } from './Registration'

interface Props extends StepProps {
  withPassword: boolean
  email: string
}

interface State {
  email: string
  password: string
  emailError: string
  passwordError: boolean
  loading: boolean
}

const onIos = device.os === 'ios'

/** Asks for the address, and for a new password where the account signs in with one. */
export class RegistrationStepEmail extends PureComponent<Props, State> {
  state: State = { email: this.props.email, password: '', emailError: '', passwordError: false, loading: false }
  private check = new ExistenceCheck(CredentialsService.checkEmailExistence, {
    refusal: 'email already exists',
    text: Strings.message_email_already_exists,
  })

  componentWillUnmount() {
    this.check.drop()
  }

  private changeEmail = (email: string) => {
    this.check.drop()
    this.setState({ email, emailError: '', loading: false })
    this.props.onChange({ email })
  }

  private changePassword = (password: string) => this.setState({ password })

  private next = async () => {
    const { isRequired, withPassword, onPress } = this.props
    const { email } = this.state
    this.setState({ loading: true })
    const answer = await this.check.ask({ email, isRequired })
    if (!answer) return
    this.setState({ loading: false })
    const { isFree, error } = answer
    if (!isFree && !error) return
    const { password } = this.state
    const passwordError = withPassword && !validatePassword(password)
    this.setState({ emailError: error, passwordError })
    if (isFree && !passwordError) onPress({ email, password })
  }

  render() {
    const { withPassword, isRequired } = this.props
    const { email, password, emailError, passwordError, loading } = this.state
    const isMissing = isRequired && (!email || (withPassword && !password))
    return (
      <FormFrame
        footer={<CustomButton text={Strings.label_next} disabled={isMissing} loading={loading} onPress={this.next} />}
      >
        {!withPassword && <FieldLabel text={Strings.placeholder_email} isOptional={!isRequired} />}
        <CustomTextInput
          style={CustomTextInputStyle.inputContainerStyle}
          placeholder={Strings.placeholder_email_tricked}
          accessibilityLabel={Strings.placeholder_email}
          defaultValue={email}
          autoCorrect={false}
          autoCapitalize="none"
          keyboardType="email-address"
          textContentType={onIos ? 'username' : 'none'}
          hasClearButton
          helpText={emailError || Strings.label_registration_email_help}
          helpLevel={emailError && 'error'}
          onChangeText={this.changeEmail}
          onSubmitEditing={isMissing ? undefined : this.next}
        />
        {withPassword && (
          <CustomTextInput
            style={CustomTextInputStyle.inputContainerStyle}
            placeholder={Strings.placeholder_password}
            secureTextEntry
            autoCorrect={false}
            autoCapitalize="none"
            textContentType={onIos ? 'newPassword' : 'none'}
            helpText={Strings.formatString(Strings.label_registration_password_help, passwordAllowedSymbols)}
            helpLevel={passwordError ? 'error' : undefined}
            onChangeText={this.changePassword}
            onSubmitEditing={isMissing ? undefined : this.next}
          />
        )}
      </FormFrame>
    )
  }
}
