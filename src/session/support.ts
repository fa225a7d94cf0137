import { buildSettings } from '@/core/buildSettings'
import { Strings } from '@/core/Strings'
import { openUrl } from '@/navigation/openers'
import { UserDataStorage } from '@/session/UserDataStorage'

/** Opens a mail to the support, with the user's id and name in the subject. */
export function writeToSupport() {
  const { user_id, user_name } = UserDataStorage.getData() ?? {}
  const who = [user_id, user_name].filter(Boolean).join(' - ')
  const subject = encodeURIComponent(Strings.formatString(Strings.text_support_email_subject, who))
  const body = encodeURIComponent(Strings.text_support_email_body)
  openUrl(`mailto:${buildSettings.supportEmail}?subject=${subject}&body=${body}`, undefined, true)
}
