import { Text, View, type ViewProps } from 'react-native'
import type { RuleRecord } from '@/campaigns/records'
import { Strings } from '@/core/Strings'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { type GlyphName, Icon } from '@/theme/Icon'
import { ScaledSheet, scale } from '@/theme/scale'
import { CampaignRulesStyle as looks } from '@/theme/sheets/CampaignRulesStyle'

interface Props extends Pick<ViewProps, 'onLayout'> {
  positiveRules: RuleRecord[]
  negativeRules: RuleRecord[]
  positiveRuleIcon?: GlyphName
  negativeRuleIcon?: GlyphName
}

interface RulesProps {
  title: string
  rules: RuleRecord[]
  icon: GlyphName
  disc: ViewProps['style']
}

function Rules({ title, rules, icon, disc }: RulesProps) {
  if (!rules.length) return null
  return (
    <View style={styles.rules}>
      <Text style={[FontStyle.text_medium_14, styles.title]}>{title}</Text>
      {rules.map(({ text }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two rules may have the same text
        <View key={index} style={styles.rule}>
          <View style={disc}>
            <Icon name={icon} size={scale(8)} color={Colors.white} />
          </View>
          <Text selectable style={[FontStyle.text_normal_14_l20, styles.text]}>
            {text}
          </Text>
        </View>
      ))}
    </View>
  )
}

/** The lists of things to do and things to avoid. */
export const CampaignRulesBody = (props: Props) => (
  <View style={styles.body} onLayout={props.onLayout}>
    <Rules
      title={Strings.label_rules_todo}
      rules={props.positiveRules}
      icon={props.positiveRuleIcon ?? 'check'}
      disc={looks.positiveRoundStyle}
    />
    <Rules
      title={Strings.label_rules_not_todo}
      rules={props.negativeRules}
      icon={props.negativeRuleIcon ?? 'exit'}
      disc={looks.negativeRoundStyle}
    />
  </View>
)

const styles = ScaledSheet.create({
  body: { paddingHorizontal: '15@s', paddingVertical: '25@s', backgroundColor: Colors.white },
  rules: { marginBottom: '23@s' },
  title: { marginVertical: '7@s', color: Colors.totalBlack },
  rule: { flexDirection: 'row', alignItems: 'center', paddingVertical: '10@s' },
  text: { flex: 1 },
})
