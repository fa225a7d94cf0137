import { useState } from 'react'
import { CustomButton } from '@/components/CustomButton'
import { CustomTextInput } from '@/components/CustomTextInput'
import { CustomTextInputStyle } from '@/components/CustomTextInputStyle'
import { useInstance } from '@/core/Model'
import { Strings } from '@/core/Strings'
import { useStableCallback } from '@/core/useStableCallback'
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

const onIos = device.os === 'ios'

/** Asks for the email address, and for a password if the account needs one. */
export function RegistrationStepEmail({ isRequired, withPassword, email, onChange, onPress }: Props) {
  const check = useInstance(
    () =>
      new ExistenceCheck(CredentialsService.checkEmailExistence, {
        refusal: 'email already exists',
        text: Strings.message_email_already_exists,
      }),
  )
  const [password, setPassword] = useState('')
  const newestPassword = useStableCallback(() => password) // it can change while the address is checked
  const [emailError, setEmailError] = useState('')
  const [passwordError, setPasswordError] = useState(false)
  const [isChecking, setChecking] = useState(false)

  const changeEmail = (email: string) => {
    check.stop()
    setChecking(false)
    setEmailError('')
    onChange({ email })
  }

  const next = async () => {
    setChecking(true)
    const answer = await check.ask({ email, isRequired })
    if (!answer) return
    setChecking(false)
    const { isFree, error } = answer
    if (!isFree && !error) return
    const password = newestPassword()
    const isWrong = withPassword && !validatePassword(password)
    setEmailError(error)
    setPasswordError(isWrong)
    if (isFree && !isWrong) onPress({ email, password })
  }

  const isMissing = isRequired && (!email || (withPassword && !password))
  return (
    <FormFrame
      footer={<CustomButton text={Strings.label_next} disabled={isMissing} loading={isChecking} onPress={next} />}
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
        onChangeText={changeEmail}
        onSubmitEditing={isMissing ? undefined : next}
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
          onChangeText={setPassword}
          onSubmitEditing={isMissing ? undefined : next}
        />
      )}
    </FormFrame>
  )
}
