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

export function CampaignRules({ campaign, noHeader }: CampaignRulesParams) {
  // If the general rules can't be loaded, the page shows only the campaign's own.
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
