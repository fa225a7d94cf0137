import { useState } from 'react'
import { Router } from '@/navigation/Router'
import { FontStyle } from '@/theme/FontStyle'
import { FollowButtonStyle } from '@/theme/sheets/FollowButtonStyle'
import { ConfirmFollowerButtons } from './ConfirmFollowerButtons'
import { FollowButton } from './FollowButton'
import { awaitsAnswer, noteAnswer } from './followStatus'
import type { FollowStatusRecord } from './records'

interface Props {
  id: number
  status?: FollowStatusRecord
  template?: 'profile' | 'chat'
}

const { followAcceptButton: acceptStyle, friendEntryHideButton, chatHideButton } = FollowButtonStyle
const large = FontStyle.text_book_13

const answers = {
  profile: { acceptStyle, rejectStyle: friendEntryHideButton },
  chat: { acceptStyle, rejectStyle: chatHideButton, acceptTextStyle: large, rejectTextStyle: large },
}

/** The follow button of a user's row, or first the answers to their own request. */
export function FollowControl({ id, status, template = 'profile' }: Props) {
  /** Only of what the row shows now: in a reloaded list it can have become another user's. */
  const [answered, setAnswered] = useState<FollowStatusRecord>()
  const handleAnswer = () => {
    Router.dropQuickTap()
    if (status) noteAnswer(status)
    setAnswered(status)
  }
  if (status === answered || !awaitsAnswer(status))
    return <FollowButton id={id} followData={status} template={template} />
  return <ConfirmFollowerButtons id={id} onPress={handleAnswer} {...answers[template]} />
}
