import { type ComponentProps, type ComponentRef, useRef } from 'react'
import { ScrollView, type StyleProp, type ViewStyle } from 'react-native'
import { useTimeouts } from '@/core/useTimeouts'
import { Colors } from '@/theme/Colors'
import { ScaledSheet } from '@/theme/scale'
import { CampaignRulesBody } from './CampaignRulesBody'
import { CampaignRulesFooter } from './CampaignRulesFooter'
import { CampaignRulesHeader } from './CampaignRulesHeader'

interface Props extends Omit<ComponentProps<typeof CampaignRulesHeader>, 'onLayout'> {
  /** HTML. Empty until it is loaded. */
  generalRule?: string | null
  style?: StyleProp<ViewStyle>
}

/** A campaign's stories, its own rules and the general ones. */
export function RulesPage({ generalRule, style, ...header }: Props) {
  const page = useRef<ComponentRef<typeof ScrollView>>(null)
  const heights = useRef({ header: 0, body: 0 })
  const after = useTimeouts()
  const rules = header.campaign.rules ?? []

  const showGeneralRule = () => {
    const y = heights.current.header + heights.current.body
    after(() => page.current?.scrollTo({ y, animated: true }), 10) // after it is rendered
  }
  return (
    <ScrollView ref={page} style={[styles.page, style]} showsVerticalScrollIndicator={false}>
      <CampaignRulesHeader
        {...header}
        onLayout={({ nativeEvent }) => {
          heights.current.header = nativeEvent.layout.height
        }}
      />
      <CampaignRulesBody
        positiveRules={rules.filter(({ isPositive }) => isPositive === true)}
        negativeRules={rules.filter(({ isPositive }) => isPositive === false)}
        onLayout={({ nativeEvent }) => {
          heights.current.body = nativeEvent.layout.height
        }}
      />
      {!!generalRule && <CampaignRulesFooter generalRule={generalRule} onOpen={showGeneralRule} />}
    </ScrollView>
  )
}

const styles = ScaledSheet.create({ page: { flex: 1, backgroundColor: Colors.gray7 } })
