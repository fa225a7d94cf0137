import { PureComponent } from 'react'
import { CustomButton } from '@/components/CustomButton'
import { CustomTextInput } from '@/components/CustomTextInput'
import { CustomTextInputStyle } from '@/components/CustomTextInputStyle'
import { Strings } from '@/core/Strings'
import { CredentialsService } from '../CredentialsService'
import { FormFrame } from '../FormFrame'
import { ExistenceCheck } from './ExistenceCheck'
import { FieldLabel } from './FieldLabel'
import type { StepProps } from './Registration'

interface Props extends StepProps {
  username: string
}

interface State {
  username: string
  /** What the service said of it. */
  refusal: string
  loading: boolean
}

const MAX_LENGTH = 30

/** 2 to 30 letters, digits, underscores and dots; no dot at the start or the end, nor two in a row. */
const isUsername = (text: string) => /^(?!.*\.\.)(?!.*\.$)\w[\w.]{1,29}$/.test(text)

function explain(username: string) {
  if (username.length < 2 || isUsername(username)) return ''
  return username.length > MAX_LENGTH
    ? Strings.formatString(Strings.message_username_error_length, MAX_LENGTH)
    : Strings.message_username_error
}

export class RegistrationStepUsername extends PureComponent<Props, State> {
  state: State = { username: this.props.username, refusal: '', loading: false }
  private check = new ExistenceCheck(CredentialsService.checkUsernameExistence, {
    refusal: 'username already exists',
    text: Strings.message_username_used,
  })

  componentWillUnmount() {
    this.check.drop()
  }

  private change = (username: string) => {
    this.check.drop()
    this.setState({ username, refusal: '', loading: false })
    this.props.onChange({ username })
  }

  private next = async () => {
    const { username } = this.state
    this.setState({ loading: true })
    const answer = await this.check.ask({ username })
    if (!answer) return
    this.setState({ refusal: answer.error, loading: false })
    if (answer.isFree) this.props.onPress({ username })
  }

  render() {
    const { isRequired } = this.props
    const { username, refusal, loading } = this.state
    const error = refusal || (isRequired ? explain(username) : '')
    const disabled = isRequired && !isUsername(username)
    return (
      <FormFrame
        footer={<CustomButton text={Strings.label_next} disabled={disabled} loading={loading} onPress={this.next} />}
      >
        <FieldLabel text={Strings.placeholder_username} />
        <CustomTextInput
          style={CustomTextInputStyle.inputContainerStyle}
          placeholder={Strings.placeholder_username}
          defaultValue={username}
          autoCorrect={false}
          autoCapitalize="none"
          hasClearButton
          helpText={error}
          helpLevel="error"
          onChangeText={this.change}
          onSubmitEditing={disabled ? undefined : this.next}
        />
      </FormFrame>
    )
  }
}
