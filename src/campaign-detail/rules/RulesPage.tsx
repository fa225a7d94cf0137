import { type ComponentProps, type ComponentRef, createRef, PureComponent } from 'react'
import { type LayoutChangeEvent, ScrollView, type StyleProp, type ViewStyle } from 'react-native'
import { Colors } from '@/theme/Colors'
import { ScaledSheet } from '@/theme/scale'
import { CampaignRulesBody } from './CampaignRulesBody'
import { CampaignRulesFooter } from './CampaignRulesFooter'
import { CampaignRulesHeader } from './CampaignRulesHeader'

interface Props extends Omit<ComponentProps<typeof CampaignRulesHeader>, 'onLayout'> {
  /** HTML; absent until it has come. */
  generalRule?: string
  style?: StyleProp<ViewStyle>
}

/** A campaign's stories, what its entries must show and what not, and the rules that hold for all campaigns. */
export class RulesPage extends PureComponent<Props> {
  private page = createRef<ComponentRef<typeof ScrollView>>()
  private headerHeight = 0
  private bodyHeight = 0
  private scrolling?: ReturnType<typeof setTimeout>
  private rules = this.props.campaign.rules ?? []
  private positiveRules = this.rules.filter(({ isPositive }) => isPositive === true)
  private negativeRules = this.rules.filter(({ isPositive }) => isPositive === false)

  componentWillUnmount() {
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
    const { generalRule, style, ...header } = this.props
    return (
      <ScrollView ref={this.page} style={[styles.page, style]} showsVerticalScrollIndicator={false}>
        <CampaignRulesHeader {...header} onLayout={this.measureHeader} />
        <CampaignRulesBody
          positiveRules={this.positiveRules}
          negativeRules={this.negativeRules}
          onLayout={this.measureBody}
        />
        {!!generalRule && <CampaignRulesFooter generalRule={generalRule} scrollToRules={this.scrollTo} />}
      </ScrollView>
    )
  }
}

const styles = ScaledSheet.create({ page: { flex: 1, backgroundColor: Colors.gray7 } })
