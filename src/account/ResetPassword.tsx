import { useState } from 'react'
import { Text, View } from 'react-native'
import { CustomButton } from '@/components/CustomButton'
import { CustomTextInput } from '@/components/CustomTextInput'
import { CustomTextInputStyle } from '@/components/CustomTextInputStyle'
import { Strings } from '@/core/Strings'
import { validateEmail } from '@/core/validation'
import { isAlreadyHandled, showError, showMessage } from '@/navigation/message'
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

const noBackButton = { action: () => {} }

/** Sends the user an email with a link for setting a new password. */
export function ResetPassword({ scene }: SceneProps) {
  const [email, setEmail] = useState('')
  const [isSending, setSending] = useState(false)

  const showSending = (isSending: boolean) => {
    setSending(isSending)
    scene.setParams({ leftAction: isSending ? noBackButton : standardBar.leftAction })
  }

  const send = async () => {
    if (isSending) return
    showSending(true)
    try {
      await AccountService.sendResetPasswordEmail(email)
      showMessage({
        title: Strings.label_reset_password,
        titleColor: Colors.black,
        message: Strings.text_send_email_forgot_your_password,
        onBackButtonPress: () => true,
        onClose: scene.leave,
      })
    } catch (failure) {
      if (!isAlreadyHandled(failure)) showError()
    }
    showSending(false)
  }

  const isValid = validateEmail(email)
  return (
    <KeyboardAvoiding style={[CommonStyle.flexTotal, CommonStyle.backgroundColorWhite]}>
      <FormFrame
        footer={
          <CustomButton
            text={Strings.label_reset_password}
            disabled={!isValid}
            disabledStyle={styles.button}
            buttonStyle={styles.button}
            loading={isSending}
            onPress={send}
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
            loading={isSending}
            editable={!isSending}
            helpText={Strings.label_help_text_reset_password}
            onChangeText={setEmail}
            onSubmitEditing={isValid ? send : undefined}
          />
        </View>
      </FormFrame>
    </KeyboardAvoiding>
  )
}

const styles = ScaledSheet.create({ button: { paddingHorizontal: '15@s' } })
