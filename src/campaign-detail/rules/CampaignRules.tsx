import type { CampaignRecord } from '@/campaigns/records'
import { useLoaded } from '@/core/useLoaded'
import { canParticipateNow } from '../phases'
import { GeneralRulesService } from './GeneralRulesService'
import { RulesPage } from './RulesPage'

export interface CampaignRulesParams {
  campaign: CampaignRecord
  /** Inside a sheet. */
  noHeader?: boolean
}

/** What a campaign asks of its entries. */
export function CampaignRules({ campaign, noHeader }: CampaignRulesParams) {
  // Without them the page shows the campaign's own.
  const { value: generalRule } = useLoaded(() => GeneralRulesService.getRulesFromCampaign(campaign))
  return (
    <RulesPage
      campaign={campaign}
      noHeader={noHeader}
      isVisibleParticipation={canParticipateNow(campaign)}
      generalRule={generalRule}
    />
  )
}
