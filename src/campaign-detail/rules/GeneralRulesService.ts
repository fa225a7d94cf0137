import { Api } from '@/api/Api'
import { pathSegment } from '@/api/pathSegment'
import type { CampaignRecord } from '@/campaigns/records'
import type { GeneralRulesReply } from '../records'
import { generalRuleStorage } from './generalRuleStorage'

/** The general rules for all campaigns on the same social networks: HTML, stored on the device with its version. */
export const GeneralRulesService = {
  getKeyFromCampaign(campaign: CampaignRecord | null | undefined) {
    if (!campaign) throw new Error('You must provide a valid campaign.')
    const { isFacebook, isInstagram, isSurvey } = campaign
    if (isFacebook && isInstagram) return 'facebook.instagram'
    if (isFacebook) return 'facebook'
    if (isInstagram) return 'instagram'
    return isSurvey ? null : 'invisible'
  },

  async getRulesFromCampaign(campaign: CampaignRecord | null | undefined): Promise<string | undefined> {
    if (!campaign) return
    const key = String(this.getKeyFromCampaign(campaign))
    const kept = generalRuleStorage.getData()?.[key]
    const path = `/api/campaigns/${pathSegment(campaign.id)}/generalRules`
    const reply = await Api.get<Partial<GeneralRulesReply> | null>(path, kept?.version ? { version: kept.version } : {})
    if (!reply || !Object.keys(reply).length) return kept?.rules
    if (!reply.data) return
    const { version, rules } = reply.data
    if (!version || typeof rules !== 'string' || !rules) throw 'Invalid response data'
    generalRuleStorage.updateData({ [key]: { version, rules } }).catch(() => {}) // downloaded again next time
    return rules
  },
}
