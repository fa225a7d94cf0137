import { PureComponent } from 'react'
import type { CampaignRecord } from '@/campaigns/records'
import { canParticipateNow } from '../phases'
import { GeneralRulesService } from './GeneralRulesService'
import { RulesPage } from './RulesPage'

export interface CampaignRulesParams {
  campaign: CampaignRecord
  /** Inside a sheet. */
  noHeader?: boolean
}

/** What a campaign asks of its entries. */
export class CampaignRules extends PureComponent<CampaignRulesParams, { generalRule?: string }> {
  state: { generalRule?: string } = {}
  private isGone = false

  componentDidMount() {
    GeneralRulesService.getRulesFromCampaign(this.props.campaign).then(
      (generalRule) => this.isGone || this.setState({ generalRule }),
      () => {}, // the page does without
    )
  }

  componentWillUnmount() {
    this.isGone = true
  }

  render() {
    const { campaign, noHeader } = this.props
    return (
      <RulesPage
        campaign={campaign}
        noHeader={noHeader}
        isVisibleParticipation={canParticipateNow(campaign)}
        generalRule={this.state.generalRule}
      />
    )
  }
}
