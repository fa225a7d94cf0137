import { Text, View } from 'react-native'
import { CustomButton } from '@/components/CustomButton'
import { CustomTextInput } from '@/components/CustomTextInput'
import { Strings } from '@/core/Strings'
import { device } from '@/platform/device'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet } from '@/theme/scale'
import { ModalAuthenticationStyle } from '@/theme/sheets/ModalAuthenticationStyle'
import { OrRule, ProviderButtons, type Providers } from './ProviderButtons'
import { SheetFooter } from './SheetFooter'

interface Props extends Providers {
  keyboardShown: boolean
  errorText: string
  loading: boolean
  valid: boolean
  onEmail: (text: string) => void
  onPassword: (text: string) => void
  onLogin: () => void
  onForgotPassword: () => void
  onRegister: () => void
}

export function LoginCard({ keyboardShown, errorText, ...props }: Props) {
  const isIos = device.os === 'ios'
  const hasRoom = isIos || !keyboardShown
  return (
    <>
      <Text style={[FontStyle.text_medium_17, ModalAuthenticationStyle.title]}>{Strings.text_access_quelvor}</Text>
      <View style={ModalAuthenticationStyle.contentContainer}>
        <CustomTextInput
          style={styles.email}
          placeholder={Strings.placeholder_email}
          keyboardType="email-address"
          autoCorrect={false}
          autoCapitalize="none"
          hasClearButton
          onChangeText={props.onEmail}
          onSubmitEditing={props.onLogin}
        />
        <CustomTextInput
          placeholder={Strings.placeholder_password}
          secureTextEntry
          textContentType={isIos ? 'password' : 'none'}
          autoCorrect={false}
          autoCapitalize="none"
          onChangeText={props.onPassword}
          onSubmitEditing={props.onLogin}
        />
      </View>
      {!!errorText && (
        <Text role="alert" style={[FontStyle.text_regular_13, ModalAuthenticationStyle.errorText, styles.error]}>
          {errorText}
        </Text>
      )}
      <View style={[ModalAuthenticationStyle.viewButtonResetPassword, styles.forgotten]}>
        <CustomButton
          type="secondary"
          text={Strings.label_forgot_your_password}
          buttonStyle={ModalAuthenticationStyle.buttonResetPassword}
          textStyle={ModalAuthenticationStyle.textButtonResetPassword}
          onPress={props.onForgotPassword}
        />
      </View>
      <View style={[ModalAuthenticationStyle.containerSocial, styles.logIn]}>
        <CustomButton
          text={Strings.label_login}
          disabled={!props.valid}
          disabledStyle={styles.logInButton}
          buttonStyle={styles.logInButton}
          loading={props.loading}
          onPress={props.onLogin}
        />
      </View>
      {hasRoom && (
        <>
          {props.social.length > 0 && <OrRule />}
          <ProviderButtons {...props} />
          <SheetFooter question={Strings.text_already_user} answer={Strings.text_sign_in} onPress={props.onRegister} />
        </>
      )}
    </>
  )
}

const styles = ScaledSheet.create({
  email: { marginTop: 20 },
  error: { paddingHorizontal: '36@s' },
  forgotten: { marginTop: '15@s', paddingHorizontal: '16@s' },
  logIn: { marginVertical: '15@s' },
  logInButton: { width: '150@s' },
})
