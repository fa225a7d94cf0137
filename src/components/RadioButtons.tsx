import { PureComponent } from 'react'
import { Pressable, type StyleProp, Text, View, type ViewStyle } from 'react-native'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet } from '@/theme/scale'
import { RadioButtonStyle } from '@/theme/sheets/RadioButtonStyle'
import { CheckRing } from './CheckRing'

interface Props<Value> {
  /** One or two columns of choices. */
  elementList?: { label: string; value: Value }[][]
  checkedRadio?: Value | null
  onRadioButtonChange: (value: Value) => void
  style?: StyleProp<ViewStyle>
}

/** Labelled rings of which one is selected; it keeps its own selection. */
export class RadioButtons<Value> extends PureComponent<Props<Value>, { checkedRadio: Value | null }> {
  state = { checkedRadio: this.props.checkedRadio ?? null }
  private columns = (this.props.elementList ?? []).slice(0, 2)

  private press(checkedRadio: Value) {
    this.setState({ checkedRadio })
    this.props.onRadioButtonChange(checkedRadio)
  }

  render() {
    return (
      <View style={this.props.style} accessibilityRole="radiogroup">
        <View style={styles.row}>
          {this.columns.map((items, column) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the columns never change
            <View key={column} style={styles.column}>
              {items.map(({ label, value }) => {
                const checked = value === this.state.checkedRadio
                return (
                  <Pressable
                    key={String(value)}
                    hitSlop={15}
                    accessibilityRole="radio"
                    aria-checked={checked}
                    style={({ pressed }) => [RadioButtonStyle.containerRule, pressed && styles.pressed]}
                    onPress={() => this.press(value)}
                  >
                    <CheckRing checked={checked} />
                    <Text style={[FontStyle.text_book_14, RadioButtonStyle.textRule, RadioButtonStyle.titleRule]}>
                      {label}
                    </Text>
                  </Pressable>
                )
              })}
            </View>
          ))}
        </View>
      </View>
    )
  }
}

const styles = ScaledSheet.create({
  row: { flexGrow: 1, flexDirection: 'row' },
  column: { flex: 1 },
  pressed: { opacity: 0.9 },
})
