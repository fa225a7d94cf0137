import { type ComponentRef, createRef, PureComponent } from 'react'
import { type LayoutChangeEvent, ScrollView } from 'react-native'
import type { CampaignRecord } from '@/campaigns/records'
import { setDarkStatusBar } from '@/core/statusBar'
import { Colors } from '@/theme/Colors'
import { ScaledSheet } from '@/theme/scale'
import { canParticipateNow } from '../phases'
import { CampaignRulesBody } from './CampaignRulesBody'
import { CampaignRulesFooter } from './CampaignRulesFooter'
import { CampaignRulesHeader } from './CampaignRulesHeader'
import { GeneralRulesService } from './GeneralRulesService'

export interface CampaignRulesParams {
  campaign: CampaignRecord
  /** Inside a sheet. */
  noHeader?: boolean
}

/** What a campaign asks of its entries. */
export class CampaignRules extends PureComponent<CampaignRulesParams, { generalRule?: string }> {
  state: { generalRule?: string } = {}
  private page = createRef<ComponentRef<typeof ScrollView>>()
  private headerHeight = 0
  private bodyHeight = 0
  private isGone = false
  private scrolling?: ReturnType<typeof setTimeout>
  private rules = this.props.campaign.rules ?? []
  private positiveRules = this.rules.filter(({ isPositive }) => isPositive === true)
  private negativeRules = this.rules.filter(({ isPositive }) => isPositive === false)

  componentDidMount() {
    setDarkStatusBar()
    GeneralRulesService.getRulesFromCampaign(this.props.campaign).then(
      (generalRule) => generalRule && !this.isGone && this.setState({ generalRule }),
      () => {}, // the page does without
    )
  }

  componentWillUnmount() {
    this.isGone = true
    clearTimeout(this.scrolling)
  }

  private measureHeader = ({ nativeEvent }: LayoutChangeEvent) => {
    this.headerHeight = nativeEvent.layout.height
  }

  private measureBody = ({ nativeEvent }: LayoutChangeEvent) => {
    this.bodyHeight = nativeEvent.layout.height
  }

  // What was unfolded has to be there before the page can scroll to it.
  private scrollTo = (shown: boolean) => {
    clearTimeout(this.scrolling)
    if (!shown) return
    const y = this.headerHeight + this.bodyHeight
    this.scrolling = setTimeout(() => this.page.current?.scrollTo({ y, animated: true }), 10)
  }

  render() {
    const { campaign, noHeader } = this.props
    const { generalRule } = this.state
    return (
      <ScrollView ref={this.page} style={styles.page} showsVerticalScrollIndicator={false}>
        <CampaignRulesHeader
          campaign={campaign}
          noHeader={noHeader}
          isVisibleParticipation={canParticipateNow(campaign)}
          onLayout={this.measureHeader}
        />
        <CampaignRulesBody
          positiveRules={this.positiveRules}
          negativeRules={this.negativeRules}
          onLayout={this.measureBody}
        />
        {generalRule && <CampaignRulesFooter generalRule={generalRule} scrollToRules={this.scrollTo} />}
      </ScrollView>
    )
  }
}

const styles = ScaledSheet.create({ page: { flex: 1, backgroundColor: Colors.gray7 } })
