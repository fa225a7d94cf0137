import { PureComponent } from 'react'
import { ScrollView, Text, View } from 'react-native'
import { type ApiResponse, refusalOf } from '@/api/Api'
import { CustomButton } from '@/components/CustomButton'
import { CustomButtonStyle } from '@/components/CustomButtonStyle'
import { CustomTextInput } from '@/components/CustomTextInput'
import { CustomTextInputStyle } from '@/components/CustomTextInputStyle'
import { Strings } from '@/core/Strings'
import { validateEmail } from '@/core/validation'
import { isToldAlready, showError, showMessage } from '@/navigation/message'
import type { SceneProps } from '@/navigation/SceneRoute'
import { standardBar } from '@/navigation/standardBar'
import { KeyboardAvoiding } from '@/platform/KeyboardAvoiding'
import { Colors } from '@/theme/Colors'
import { CommonStyle } from '@/theme/CommonStyle'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet } from '@/theme/scale'
import { SettingsService } from '../SettingsService'
import type { SettingsScenes } from '../scenes'

type Task = 'change' | 'resend' | 'restore'

interface State {
  typed: string
  showInsertEmailForm: boolean
  /** What the service is asked for. */
  task: Task | null
  /** What it said against the typed address. */
  error: string | null
}

const refusals: Record<string, string> = {
  'email already exists': Strings.message_invalid_email,
  'email already set': Strings.message_already_set_email,
}

const Question = ({ text }: { text: string }) => (
  <Text style={[FontStyle.text_book_13, styles.text, styles.question]}>{text}</Text>
)

interface TaskButtonProps {
  text: string
  color: string
  task: Task | null
  /** The button's own. */
  of: Task
  onPress: () => void
}

const TaskButton = ({ text, color, task, of, onPress }: TaskButtonProps) => (
  <CustomButton
    type="outline-white"
    text={text}
    disabled={task !== null}
    disabledStyle={[CustomButtonStyle.outlineWhiteButtonDisabled, styles.button]}
    disabledTextStyle={{ color: Colors.gray6 }}
    loading={task === of}
    spinnerColor={Colors.gray6}
    buttonStyle={[styles.button, { borderColor: color }]}
    textStyle={{ color }}
    onPress={onPress}
  />
)

/** Gives the account another address, which holds once it has been confirmed from a mail. */
export class ChangeEmail extends PureComponent<SettingsScenes['changeEmail'] & SceneProps, State> {
  state: State = { typed: '', showInsertEmailForm: !this.props.new_email, task: null, error: null }

  /** Resolves with what the user is to read of a failure, which is nothing where they have been told; null: there is none. */
  private async run(task: Task, request: Promise<ApiResponse>) {
    const { scene } = this.props
    this.setState({ task })
    scene.setParams({ leftAction: {} })
    const error = await request.then(
      (reply) => (reply?.success === true ? null : Strings.message_general_error),
      (failure) =>
        refusals[refusalOf(failure)?.message ?? ''] ?? (isToldAlready(failure) ? '' : Strings.message_general_error),
    )
    this.setState({ task: null })
    scene.setParams({ leftAction: standardBar.leftAction })
    return error
  }

  private handleSendChangeEmail = async () => {
    const { email, new_email, onChange, scene } = this.props
    const { typed } = this.state
    const error = await this.run('change', SettingsService.requestChangeEmail(typed))
    this.setState({ error })
    if (error !== null) return
    scene.leave()
    if (typed !== email)
      showMessage({
        title: new_email ? Strings.message_confirm_email_changed : Strings.message_confirm_email_inserted,
        message: Strings.formatString(
          Strings.message_check_email_changed,
          <Text style={FontStyle.text_book_13_lh18_ls08_weight800}>{typed}</Text>,
        ),
      })
    onChange?.(typed)
  }

  private reSendEmailChange = async () => {
    const error = await this.run('resend', SettingsService.resendChangeEmail())
    if (error) showError(error)
    if (error !== null) return
    showMessage({ title: Strings.title_resend_email_verify, message: Strings.message_resend_email_verify })
  }

  private restoreChangeEmail = async () => {
    const { email, onChange, scene } = this.props
    const error = await this.run('restore', SettingsService.restoreChangeEmail())
    if (error) showError(error)
    if (error !== null) return
    scene.leave()
    showMessage({ title: Strings.title_restore_email_verify, message: Strings.message_restore_email_verify })
    onChange?.(email)
  }

  private editEmail = () => {
    this.setState({ showInsertEmailForm: true })
    this.props.scene.setParams({ title: Strings.label_change_email })
  }

  private renderForm() {
    const { new_email } = this.props
    const { typed, task, error } = this.state
    const help = new_email ? Strings.text_help_edit_email : Strings.text_help_new_email
    return (
      <KeyboardAvoiding style={[CommonStyle.flexTotal, CommonStyle.backgroundColorWhite]}>
        <ScrollView contentContainerStyle={styles.form} keyboardShouldPersistTaps="handled">
          <Text style={[FontStyle.text_book_13, styles.text]}>{Strings.message_new_email}</Text>
          <View style={CustomTextInputStyle.inputContainerStyle}>
            <CustomTextInput
              placeholder={Strings.label_insert_new_email}
              keyboardType="email-address"
              autoCorrect={false}
              autoCapitalize="none"
              hasClearButton
              loading={!!task}
              editable={!task}
              hasError={!!error}
              helpLevel={error ? 'error' : undefined}
              helpText={error || help}
              onChangeText={(text) => this.setState({ typed: text })}
              onSubmitEditing={validateEmail(typed) ? this.handleSendChangeEmail : undefined}
            />
          </View>
        </ScrollView>
        <View style={styles.footer}>
          <CustomButton
            type="red-button"
            text={new_email ? Strings.label_edit : Strings.label_insert}
            disabled={!!task || !validateEmail(typed)}
            disabledStyle={{}}
            loading={!!task}
            buttonStyle={{ backgroundColor: Colors.blue }}
            textStyle={[FontStyle.text_book_14, CommonStyle.textWhite]}
            onPress={this.handleSendChangeEmail}
          />
        </View>
      </KeyboardAvoiding>
    )
  }

  private renderPending() {
    const { isFirstTimeEmailInsert, new_email } = this.props
    const { task } = this.state
    const address = <Text style={{ color: Colors.orange4 }}>{new_email}</Text>
    return (
      <ScrollView style={CommonStyle.backgroundColorWhite} contentContainerStyle={styles.pending}>
        <Question text={isFirstTimeEmailInsert ? Strings.label_check_email : Strings.message_email_changed} />
        <Text style={[FontStyle.text_regular_13, styles.text]}>
          {Strings.formatString(Strings.message_check_email, address)}
        </Text>
        <Question text={Strings.message_resend_change_email} />
        <TaskButton
          text={Strings.label_resend_change_email}
          color={Colors.blue}
          task={task}
          of="resend"
          onPress={this.reSendEmailChange}
        />
        <Question
          text={
            isFirstTimeEmailInsert ? Strings.label_want_to_change_email_address : Strings.message_restore_change_email
          }
        />
        <TaskButton
          text={isFirstTimeEmailInsert ? Strings.label_change_email : Strings.label_restore_change_email}
          color={isFirstTimeEmailInsert ? Colors.blue : Colors.red}
          task={task}
          of="restore"
          onPress={isFirstTimeEmailInsert ? this.editEmail : this.restoreChangeEmail}
        />
      </ScrollView>
    )
  }

  render() {
    return this.state.showInsertEmailForm ? this.renderForm() : this.renderPending()
  }
}

const styles = ScaledSheet.create({
  form: { padding: '16@s' },
  pending: { paddingHorizontal: '16@s', paddingBottom: '16@s', gap: '8@s' },
  question: { marginTop: '16@s' },
  text: { color: Colors.gray2 },
  button: { alignSelf: 'flex-start', width: 'auto' },
  footer: { alignItems: 'center', paddingTop: '10@s', marginBottom: '35@s' },
})
