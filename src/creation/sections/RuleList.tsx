import { memo, useRef } from 'react'
import { Pressable, View } from 'react-native'
import { CustomTextInput, type CustomTextInputHandle } from '@/components/CustomTextInput'
import { GlyphButton } from '@/components/GlyphButton'
import { type Grip, SortableGrid } from '@/components/SortableGrid'
import { Strings } from '@/core/Strings'
import { useChange } from '@/core/useChange'
import { Colors } from '@/theme/Colors'
import { Icon } from '@/theme/Icon'
import { ScaledSheet, scale, WindowWidth } from '@/theme/scale'
import type { EditorRuleItem, EditorRulesProps } from '../records'

interface Props
  extends Pick<EditorRulesProps, 'onRulesChange' | 'onAddRule' | 'onRemoveRule' | 'onDrag' | 'showInput'> {
  rules: EditorRuleItem[]
  isPositive: boolean
  onSorted: (rules: EditorRuleItem[]) => void
}

const keyOf = (rule: EditorRuleItem) => rule.id

/** A sortable list of text fields for rules. The last row's button adds a rule, all others remove their own. */
export const RuleList = memo(function RuleList({ rules, isPositive, onSorted, onDrag, showInput, ...props }: Props) {
  const lastField = useRef<CustomTextInputHandle>(null)

  useChange(rules.length, (before) => {
    if (rules.length < before) return
    lastField.current?.handleFocus()
    showInput()
  })

  const renderRule = ({ text }: EditorRuleItem, index: number, grip: Grip) => {
    const isLast = index === rules.length - 1
    return (
      <View style={styles.row}>
        <Pressable
          {...grip}
          accessibilityRole="button"
          accessibilityLabel={`${Strings.label_move} ${index + 1}`}
          style={styles.grip}
        >
          <Icon name="drag" size={scale(16)} color={Colors.gray2} />
        </Pressable>
        <CustomTextInput
          ref={isLast ? lastField : undefined}
          defaultValue={text}
          placeholder={Strings.label_add_indication}
          autoCorrect={false}
          style={styles.field}
          onChangeText={(changed) => {
            props.onRulesChange(changed, index, isPositive)
            showInput()
          }}
          rightIcon={
            <GlyphButton
              name={isLast ? 'plus' : 'minus'}
              label={isLast ? Strings.label_add_indication : Strings.label_delete}
              size={scale(8)}
              color={Colors.white}
              style={[styles.button, isLast && styles.add]}
              onPress={() => (isLast ? props.onAddRule(isPositive) : props.onRemoveRule(index, isPositive))}
            />
          }
        />
      </View>
    )
  }

  return (
    <View style={styles.list}>
      <SortableGrid
        items={rules}
        keyOf={keyOf}
        width={WindowWidth}
        height={scale(60)}
        columns={1}
        renderItem={renderRule}
        onSorted={onSorted}
        onDragStart={() => onDrag(true)}
        onDragEnd={() => onDrag(false)}
      />
    </View>
  )
})

const styles = ScaledSheet.create({
  // As wide as the screen, so that a thumb can reach the grips easily.
  list: { marginHorizontal: '-16@s' },
  row: { flexDirection: 'row', alignItems: 'center' },
  // As high as the field next to it.
  grip: { width: '34@s', height: '50@s', marginTop: '10@s', paddingLeft: '16@s', justifyContent: 'center' },
  field: { flex: 1, marginRight: '16@s' },
  button: {
    position: 'absolute',
    top: '26@s',
    right: '16@s',
    width: '18@s',
    height: '18@s',
    borderRadius: '9@s',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.gray3,
  },
  add: { backgroundColor: Colors.blue },
})
