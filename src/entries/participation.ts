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
  /** If set, the refusal has a "Settings" button. Only "go_to_settings" makes it open the settings. */
  buttonAction?: string
  /** The service has neither allowed nor refused it: the next try may succeed. */
  isUndecided?: boolean
  /** The reason has already been shown, in a popup for the whole app. */
  isAlreadyHandled?: boolean
}

const checkOf = (value: unknown) =>
  recordOf<ParticipationCheck>(value, {
    canUserParticipate: isTrue,
    message: textOf,
    buttonAction: textOf,
  })

/** Never throws: any failure counts as a refusal. */
export async function partecipateCampaign(campaignId: number): Promise<ParticipationCheck> {
  const general = { canUserParticipate: false, message: Strings.message_general_error }
  try {
    const { data } = await EntriesService.canUserParticipate(campaignId)
    return data ? checkOf(data) : { ...general, isUndecided: true }
  } catch (failure) {
    const check = checkOf(refusalOf(failure)?.data)
    if (check.message) return check
    if (isAlreadyHandled(failure)) return { ...general, isUndecided: true, isAlreadyHandled: true }
    return isRefused(failure) ? general : { ...general, isUndecided: true }
  }
}

/** Checks whether the user may take part. Then opens the campaign's next step, or a popup with the reason. */
export async function takePart(campaign: CampaignRecord) {
  const opening = Router.currentOpening
  const check = await partecipateCampaign(campaign.id)
  // Show nothing if the user has opened another scene, or if the refusal itself has opened one that explains it.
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

/** Opens the campaign's web page. For a survey, the service provides a personal address. */
export async function openLink(campaign: CampaignRecord) {
  const { id, title, link } = campaign
  if (!campaign.isSurvey) {
    if (link) openUrl(link)
    return
  }
  const opening = Router.currentOpening
  const url = await EntriesService.requestSurveyUrl({ campaign_id: id, title }).catch(() => null)
  if (Router.currentOpening !== opening) return // the user has opened another scene
  if (!url) return showError()
  openUrl(hostOf(link) === hostOf(buildSettings.webUrl) ? `${url}&from_app=1` : url, title)
}
