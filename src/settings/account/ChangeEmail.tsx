import { useState } from 'react'
import { ScrollView, Text, View } from 'react-native'
import { type ApiResponse, refusalOf } from '@/api/Api'
import { CustomButton } from '@/components/CustomButton'
import { CustomButtonStyle } from '@/components/CustomButtonStyle'
import { CustomTextInput } from '@/components/CustomTextInput'
import { CustomTextInputStyle } from '@/components/CustomTextInputStyle'
import { Strings } from '@/core/Strings'
import { validateEmail } from '@/core/validation'
import { isAlreadyHandled, showError, showMessage } from '@/navigation/message'
import type { SceneProps } from '@/navigation/SceneRoute'
import { standardBar } from '@/navigation/standardBar'
import { KeyboardAvoiding } from '@/platform/KeyboardAvoiding'
import { Colors } from '@/theme/Colors'
import { CommonStyle } from '@/theme/CommonStyle'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet } from '@/theme/scale'
import { SettingsService } from '../SettingsService'
import type { SettingsScenes } from '../scenes'

type Props = SettingsScenes['changeEmail'] & SceneProps
type Task = 'change' | 'resend' | 'restore'

const refusals: Record<string, string> = {
  'email already exists': Strings.message_invalid_email,
  'email already set': Strings.message_already_set_email,
}

/** The request that is running. The scene has no back button until it ends. */
function useTask(scene: SceneProps['scene']) {
  const [task, setTask] = useState<Task | null>(null)

  /**
   * Returns null after a success, else the error text to show. The text is empty if the user has already seen an error
   * or has signed out.
   */
  const run = async (begun: Task, request: Promise<ApiResponse>) => {
    setTask(begun)
    scene.setParams({ leftAction: {} })
    const error = await request.then(
      (reply) => (reply?.success === true ? null : Strings.message_general_error),
      (failure) =>
        isAlreadyHandled(failure) ? '' : (refusals[refusalOf(failure)?.message ?? ''] ?? Strings.message_general_error),
    )
    setTask(null)
    scene.setParams({ leftAction: standardBar.leftAction })
    return error
  }
  return { task, run }
}

const Question = ({ text }: { text: string }) => (
  <Text style={[FontStyle.text_book_13, styles.text, styles.question]}>{text}</Text>
)

interface TaskButtonProps {
  text: string
  color: string
  task: Task | null
  /** The button's task. */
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

function AddressForm({ email, new_email, onChange, scene }: Props) {
  const [typed, setTyped] = useState('')
  /** Why the service refused the address; null if it didn't. */
  const [error, setError] = useState<string | null>(null)
  const { task, run } = useTask(scene)

  const send = async () => {
    if (task) return
    const refusal = await run('change', SettingsService.requestChangeEmail(typed))
    setError(refusal)
    if (refusal !== null) return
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
            helpText={error || (new_email ? Strings.text_help_edit_email : Strings.text_help_new_email)}
            onChangeText={setTyped}
            onSubmitEditing={validateEmail(typed) ? send : undefined}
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
          onPress={send}
        />
      </View>
    </KeyboardAvoiding>
  )
}

interface PendingProps extends Props {
  onEdit: () => void
}

/** Shown while the new address waits for its confirmation. */
function PendingAddress({ isFirstTimeEmailInsert: isFirst, email, new_email, onChange, scene, onEdit }: PendingProps) {
  const { task, run } = useTask(scene)

  const resend = async () => {
    const error = await run('resend', SettingsService.resendChangeEmail())
    if (error) showError(error)
    if (error !== null) return
    showMessage({ title: Strings.title_resend_email_verify, message: Strings.message_resend_email_verify })
  }

  const restore = async () => {
    const error = await run('restore', SettingsService.restoreChangeEmail())
    if (error) showError(error)
    if (error !== null) return
    scene.leave()
    showMessage({ title: Strings.title_restore_email_verify, message: Strings.message_restore_email_verify })
    onChange?.(email)
  }

  const address = <Text style={{ color: Colors.orange4 }}>{new_email}</Text>
  return (
    <ScrollView style={CommonStyle.backgroundColorWhite} contentContainerStyle={styles.pending}>
      <Question text={isFirst ? Strings.label_check_email : Strings.message_email_changed} />
      <Text style={[FontStyle.text_regular_13, styles.text]}>
        {Strings.formatString(Strings.message_check_email, address)}
      </Text>
      <Question text={Strings.message_resend_change_email} />
      <TaskButton
        text={Strings.label_resend_change_email}
        color={Colors.blue}
        task={task}
        of="resend"
        onPress={resend}
      />
      <Question text={isFirst ? Strings.label_want_to_change_email_address : Strings.message_restore_change_email} />
      <TaskButton
        text={isFirst ? Strings.label_change_email : Strings.label_restore_change_email}
        color={isFirst ? Colors.blue : Colors.red}
        task={task}
        of="restore"
        onPress={isFirst ? onEdit : restore}
      />
    </ScrollView>
  )
}

/** Changes the account's email address. The new one applies when the user has confirmed it from an email. */
export function ChangeEmail(props: Props) {
  const [isEditing, setIsEditing] = useState(!props.new_email)
  const edit = () => {
    setIsEditing(true)
    props.scene.setParams({ title: Strings.label_change_email })
  }
  return isEditing ? <AddressForm {...props} /> : <PendingAddress {...props} onEdit={edit} />
}

const styles = ScaledSheet.create({
  form: { padding: '16@s' },
  pending: { paddingHorizontal: '16@s', paddingBottom: '16@s', gap: '8@s' },
  question: { marginTop: '16@s' },
  text: { color: Colors.gray2 },
  button: { alignSelf: 'flex-start', width: 'auto' },
  footer: { alignItems: 'center', paddingTop: '10@s', marginBottom: '35@s' },
})
