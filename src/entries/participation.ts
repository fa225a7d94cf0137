import { isRefused, refusalOf } from '@/api/Api'
import { isTrue, recordOf, textOf } from '@/api/read'
import type { CampaignRecord } from '@/campaigns/records'
import { TK } from '@/core/AppConstants'
import { buildSettings } from '@/core/buildSettings'
import { Strings } from '@/core/Strings'
import { isAlreadyHandled, showError, showMessage } from '@/navigation/message'
import { openUrl } from '@/navigation/openers'
import { Router } from '@/navigation/Router'
import { EntriesService } from './EntriesService'
import { goToVerifyAccount } from './verifyAccount'

/** Whether the user may take part in a campaign, and if not, why. */
export type ParticipationCheck = {
  canUserParticipate: boolean
  message?: string
  /** The refusal has a "Settings" button; "go_to_settings" makes it lead there. */
  buttonAction?: string
  /** The service hasn't refused: it may allow it with the next try. */
  isUndecided?: boolean
  /** Why it hasn't answered is told already, for the whole app. */
  isTold?: boolean
}

const checkOf = (value: unknown) =>
  recordOf<ParticipationCheck>(value, {
    canUserParticipate: isTrue,
    message: textOf,
    buttonAction: textOf,
  })

/** Never fails: whatever goes wrong is a refusal. */
export async function partecipateCampaign(campaignId: number): Promise<ParticipationCheck> {
  const general = { canUserParticipate: false, message: Strings.message_general_error }
  try {
    const { data } = await EntriesService.canUserParticipate(campaignId)
    return data ? checkOf(data) : { ...general, isUndecided: true }
  } catch (failure) {
    const check = checkOf(refusalOf(failure)?.data)
    if (check.message) return check
    if (isAlreadyHandled(failure)) return { ...general, isUndecided: true, isTold: true }
    return isRefused(failure) ? general : { ...general, isUndecided: true }
  }
}

/** Asks whether the user may take part, and leads on to what the campaign asks for or tells why not. */
export async function takePart(campaign: CampaignRecord) {
  const opening = Router.currentOpening
  const check = await partecipateCampaign(campaign.id)
  // Who has gone on meanwhile isn't called back. Some refusals open a scene of their own, which tells all.
  if (Router.currentOpening !== opening) return
  if (!check.canUserParticipate)
    showMessage({
      title: Strings.label_sorry,
      message: check.message || Strings.message_general_error,
      showConfirmButton: !!check.buttonAction,
      confirmText: Strings.title_settings,
      onConfirm: () => {
        if (check.buttonAction === 'go_to_settings') Router.push('socialSection')
      },
    })
  else if (campaign.isSurvey) await openLink(campaign)
  else if (campaign.isTiktok) goToVerifyAccount(campaign.social ?? { socialName: TK }, campaign)
  else Router.push('uploadContentCampaign', { campaign })
}

const hostOf = (address = '') => /^https?:\/\/([^/?#]+)/i.exec(address)?.[1]?.toLowerCase()

/** Opens the campaign's outside page; a survey's address comes from the service, made for this user. */
export async function openLink(campaign: CampaignRecord) {
  const { id, title, link } = campaign
  if (!campaign.isSurvey) {
    if (link) openUrl(link)
    return
  }
  const opening = Router.currentOpening
  const url = await EntriesService.requestSurveyUrl({ campaign_id: id, title }).catch(() => null)
  if (Router.currentOpening !== opening) return // the user has gone on
  if (!url) return showError()
  openUrl(hostOf(link) === hostOf(buildSettings.webUrl) ? `${url}&from_app=1` : url, title)
}
