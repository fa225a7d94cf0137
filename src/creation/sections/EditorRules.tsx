import { memo } from 'react'
import { Text, View } from 'react-native'
import { Strings } from '@/core/Strings'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet } from '@/theme/scale'
import { CampaignCreationEditorStyle } from '@/theme/sheets/CampaignCreationEditorStyle'
import { CustomLabel } from '../fields/CustomLabel'
import type { EditorRulesProps } from '../records'
import { RuleList } from './RuleList'

/** The rules for participants: what they should do, and what they must not do. */
export const EditorRules = memo(function EditorRules(props: EditorRulesProps) {
  const { labelRef, positiveRules, negativeRules, onDragPositiveRulesChange, onDragNegativeRulesChange, ...list } =
    props
  return (
    <View style={CampaignCreationEditorStyle.editorSection}>
      <CustomLabel
        ref={labelRef}
        title={Strings.label_indications}
        subTitle={`[${Strings.label_optional}]`}
        hasTooltip
        tooltipText={Strings.message_tooltip_indications}
      />
      <Text style={[FontStyle.text_book_14, styles.title]}>{Strings.label_rules_todo}</Text>
      <RuleList {...list} isPositive rules={positiveRules} onSorted={onDragPositiveRulesChange} />
      <Text style={[FontStyle.text_book_14, styles.title]}>{Strings.label_rules_not_todo}</Text>
      <RuleList {...list} isPositive={false} rules={negativeRules} onSorted={onDragNegativeRulesChange} />
    </View>
  )
})

const styles = ScaledSheet.create({ title: { marginTop: '15@s', color: Colors.gray2 } })
