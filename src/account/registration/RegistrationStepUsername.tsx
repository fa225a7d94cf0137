import { useState } from 'react'
import { CustomButton } from '@/components/CustomButton'
import { CustomTextInput } from '@/components/CustomTextInput'
import { CustomTextInputStyle } from '@/components/CustomTextInputStyle'
import { useInstance } from '@/core/Model'
import { Strings } from '@/core/Strings'
import { CredentialsService } from '../CredentialsService'
import { FormFrame } from '../FormFrame'
import { ExistenceCheck } from './ExistenceCheck'
import { FieldLabel } from './FieldLabel'
import type { StepProps } from './Registration'

interface Props extends StepProps {
  username: string
}

const MAX_LENGTH = 30

/** 2 to 30 letters, digits, underscores and dots. No dot at the start or the end, and no two dots in a row. */
const isUsername = (text: string) => /^(?!.*\.\.)(?!.*\.$)\w[\w.]{1,29}$/.test(text)

function explain(username: string) {
  if (username.length < 2 || isUsername(username)) return ''
  return username.length > MAX_LENGTH
    ? Strings.formatString(Strings.message_username_error_length, MAX_LENGTH)
    : Strings.message_username_error
}

export function RegistrationStepUsername({ isRequired, username, onChange, onPress }: Props) {
  const check = useInstance(
    () =>
      new ExistenceCheck(CredentialsService.checkUsernameExistence, {
        refusal: 'username already exists',
        text: Strings.message_username_used,
      }),
  )
  /** The error text from the service's check. */
  const [refusal, setRefusal] = useState('')
  const [isChecking, setChecking] = useState(false)

  const change = (username: string) => {
    check.stop()
    setChecking(false)
    setRefusal('')
    onChange({ username })
  }

  const next = async () => {
    setChecking(true)
    const answer = await check.ask({ username })
    if (!answer) return
    setChecking(false)
    setRefusal(answer.error)
    if (answer.isFree) onPress({ username })
  }

  const disabled = isRequired && !isUsername(username)
  return (
    <FormFrame
      footer={<CustomButton text={Strings.label_next} disabled={disabled} loading={isChecking} onPress={next} />}
    >
      <FieldLabel text={Strings.placeholder_username} />
      <CustomTextInput
        style={CustomTextInputStyle.inputContainerStyle}
        placeholder={Strings.placeholder_username}
        defaultValue={username}
        autoCorrect={false}
        autoCapitalize="none"
        hasClearButton
        helpText={refusal || (isRequired ? explain(username) : '')}
        helpLevel="error"
        onChangeText={change}
        onSubmitEditing={disabled ? undefined : next}
      />
    </FormFrame>
  )
}
