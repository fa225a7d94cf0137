import { createRef, PureComponent } from 'react'
import { Pressable, View } from 'react-native'
import { CustomTextInput, type CustomTextInputHandle } from '@/components/CustomTextInput'
import { GlyphButton } from '@/components/GlyphButton'
import { type Grip, SortableGrid } from '@/components/SortableGrid'
import { Strings } from '@/core/Strings'
import { Colors } from '@/theme/Colors'
import { Icon } from '@/theme/Icon'
import { ScaledSheet, scale, WindowWidth } from '@/theme/scale'
import type { EditorRuleItem, EditorRulesProps } from '../records'

type Handed = 'onRulesChange' | 'onAddRule' | 'onRemoveRule' | 'onDragRulesStart' | 'onDragRulesEnd' | 'scrollToInput'

interface Props extends Pick<EditorRulesProps, Handed> {
  rules: EditorRuleItem[]
  isPositive: boolean
  onSorted: (rules: EditorRuleItem[]) => void
}

const keyOf = (rule: EditorRuleItem) => rule.id

/** Rules to write and to sort, one below another. The last one adds another, all others can be removed. */
export class RuleList extends PureComponent<Props> {
  private lastField = createRef<CustomTextInputHandle>()

  private add = async () => {
    await this.props.onAddRule(this.props.isPositive)
    this.lastField.current?.handleFocus()
    this.props.scrollToInput()
  }

  private renderRule = ({ text }: EditorRuleItem, index: number, grip: Grip) => {
    const { rules, isPositive, onRulesChange, onRemoveRule } = this.props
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
          ref={isLast ? this.lastField : undefined}
          defaultValue={text}
          placeholder={Strings.label_add_indication}
          autoCorrect={false}
          style={styles.field}
          onChangeText={(changed) => onRulesChange(changed, index, isPositive)}
          rightIcon={
            <GlyphButton
              name={isLast ? 'plus' : 'minus'}
              label={isLast ? Strings.label_add_indication : Strings.label_delete}
              size={scale(8)}
              color={Colors.white}
              style={[styles.button, isLast && styles.add]}
              onPress={isLast ? this.add : () => onRemoveRule(index, isPositive)}
            />
          }
        />
      </View>
    )
  }

  render() {
    const { rules, onSorted, onDragRulesStart, onDragRulesEnd } = this.props
    return (
      <View style={styles.list}>
        <SortableGrid
          items={rules}
          keyOf={keyOf}
          width={WindowWidth}
          height={scale(60)}
          columns={1}
          renderItem={this.renderRule}
          onSorted={onSorted}
          onDragStart={onDragRulesStart}
          onDragEnd={onDragRulesEnd}
        />
      </View>
    )
  }
}

const styles = ScaledSheet.create({
  // From edge to edge of the screen, so that a thumb finds the grips.
  list: { marginHorizontal: '-16@s' },
  row: { flexDirection: 'row', alignItems: 'center' },
  // As high as the field, beside which it stands.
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
