import { Router } from '@/navigation/Router'
import { awaitsAnswer } from '@/store/otherProfile'
import { useAppState } from '@/store/useAppState'
import { FontStyle } from '@/theme/FontStyle'
import { FollowButtonStyle } from '@/theme/sheets/FollowButtonStyle'
import { ConfirmFollowerButtons } from './ConfirmFollowerButtons'
import { FollowButton } from './FollowButton'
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

/** The follow button in a user's row. If that user has asked to follow the viewer, "accept" and "reject" come first. */
export function FollowControl({ id, status, template = 'profile' }: Props) {
  const answeredUntil = useAppState(({ otherProfile }) => otherProfile.answeredUntil[id])
  if (!awaitsAnswer(status, answeredUntil)) return <FollowButton id={id} followData={status} template={template} />
  return <ConfirmFollowerButtons id={id} onPress={Router.dropQuickTap} {...answers[template]} />
}
