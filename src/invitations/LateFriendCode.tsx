import { useState } from 'react'
import { device } from '@/platform/device'
import { Colors } from '@/theme/Colors'
import { Spinner } from '@/theme/Spinner'
import { CodeForm, SaveButton } from './CodeForm'
import { CodePage } from './CodePage'
import { sendFriendCode } from './sendFriendCode'

interface Props {
  /** Called once a code was accepted. */
  refreshInviteCodeData?: () => void
}

/** Lets a user enter a friend's code on the first day after the registration. */
export function LateFriendCode({ refreshInviteCodeData }: Props) {
  /** Null until something is typed. */
  const [code, setCode] = useState<string | null>(null)
  const [isSending, setSending] = useState(false)

  const send = async () => {
    if (isSending) return // the service would refuse a second request, though the first was accepted
    setSending(true)
    const isAccepted = await sendFriendCode(code, 'message')
    setSending(false)
    if (isAccepted) refreshInviteCodeData?.()
  }

  const spinner = isSending ? <Spinner size={device.os === 'ios' ? 'small' : 'large'} color={Colors.blue} /> : undefined
  return (
    <CodePage footer={<SaveButton onPress={send}>{spinner}</SaveButton>}>
      <CodeForm credits={100} onChangeCode={setCode} onSubmit={send} />
    </CodePage>
  )
}
