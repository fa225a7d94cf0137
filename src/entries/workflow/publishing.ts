import { refusalOf } from '@/api/Api'
import { textOf } from '@/api/read'
import { FB, IG } from '@/core/AppConstants'
import { Strings } from '@/core/Strings'
import type { WorkflowCampaignRecord, WorkflowPopupRecord } from '@/entries/records'
import type { Network } from '@/entries/sharing'
import { showFailure } from '@/navigation/message'
import { Router } from '@/navigation/Router'

/** Where the entry is to be published now. */
export const networkOf = ({ photo, campaign }: WorkflowPopupRecord): Network =>
  (campaign.isChallengeSocialScore ? campaign.isFacebook : photo.publishFacebook) ? FB : IG

/** The entry was found on Facebook, and Instagram is next: there is no hurry any more. */
export const isSecondPublication = (popup: WorkflowPopupRecord) =>
  !!popup.campaign.isDoubleSocial && networkOf(popup) === IG

/** The hour at which the day's time to publish ends, where it doesn't go on over midnight. */
export const closingHourOf = ({ hours_start = 0, hours_end = 0 }: WorkflowCampaignRecord) =>
  hours_end > hours_start ? hours_end : undefined

/** The user may not publish on the network now: mostly an account is to be linked first. */
export function tellShareRefusal(failure: unknown) {
  const message = textOf(refusalOf(failure)?.data.message)
  showFailure(failure, undefined, {
    title: Strings.label_sorry,
    message: message || Strings.label_request_error,
    showConfirmButton: !!message,
    confirmText: Strings.title_settings,
    onConfirm: () => Router.push('accountSection'),
  })
}
