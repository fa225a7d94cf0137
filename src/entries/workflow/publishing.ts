import { refusalOf } from '@/api/Api'
import { textOf } from '@/api/read'
import { FB, IG } from '@/core/AppConstants'
import { Strings } from '@/core/Strings'
import type { WorkflowCampaignRecord, WorkflowPopupRecord } from '@/entries/records'
import type { Network } from '@/entries/sharing'
import { showFailure } from '@/navigation/message'
import { Router } from '@/navigation/Router'

/** The network on which the entry must be published next. */
export const networkOf = ({ photo, campaign }: WorkflowPopupRecord): Network =>
  (campaign.isChallengeSocialScore ? campaign.isFacebook : photo.publishFacebook) ? FB : IG

/** The entry was found on Facebook, and Instagram is next. This second publication has no deadline. */
export const isSecondPublication = (popup: WorkflowPopupRecord) =>
  !!popup.campaign.isDoubleSocial && networkOf(popup) === IG

/** The hour at which publishing ends for the day; undefined if it is also allowed over midnight. */
export const closingHourOf = ({ hours_start = 0, hours_end = 0 }: WorkflowCampaignRecord) =>
  hours_end > hours_start ? hours_end : undefined

/** Shows why the user can't publish on the network now. Usually they must link an account first. */
export function showShareRefusal(failure: unknown) {
  const message = textOf(refusalOf(failure)?.data.message)
  showFailure(failure, undefined, {
    title: Strings.label_sorry,
    message: message || Strings.label_request_error,
    showConfirmButton: !!message,
    confirmText: Strings.title_settings,
    onConfirm: () => Router.push('accountSection'),
  })
}
