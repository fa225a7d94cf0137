import { PureComponent } from 'react'
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native'
import type { GlyphName } from '@/theme/Icon'
import { ScaledSheet } from '@/theme/scale'
import { CustomToggleButton } from './CustomToggleButton'

export interface ToggleButtonItem<Value> {
  text: string
  value: Value
  iconName?: GlyphName
  iconSize?: number
  toggleIconStyle?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
  /** In place of the group's `buttonsStyle`. */
  buttonStyle?: StyleProp<ViewStyle>
}

interface Props<Value> {
  buttons: ToggleButtonItem<Value>[]
  value?: Value
  onChange: (value: Value) => void
  /** The selection follows `value` alone; without it, it moves at the press. */
  valueEqualProps?: boolean
  buttonsStyle?: StyleProp<ViewStyle>
  style?: StyleProp<ViewStyle>
  mainStyle?: StyleProp<ViewStyle>
}

/** A row of pills of which one is selected. */
export class CustomToggleButtonGroup<Value> extends PureComponent<Props<Value>, { value?: Value }> {
  state = { value: this.props.value }

  componentDidUpdate(before: Props<Value>) {
    if (before.value !== this.props.value) this.setState({ value: this.props.value })
  }

  private press(value: Value) {
    this.setState({ value })
    this.props.onChange(value)
  }

  render() {
    const { buttons, buttonsStyle, valueEqualProps, style, mainStyle } = this.props
    const selected = valueEqualProps ? this.props.value : this.state.value
    return (
      <View style={mainStyle}>
        <View style={[styles.row, style]} accessibilityRole="radiogroup">
          {buttons.map(({ value, buttonStyle, ...button }) => (
            <CustomToggleButton
              key={String(value)}
              {...button}
              buttonStyle={buttonStyle ?? buttonsStyle}
              toggled={value === selected}
              onPress={() => this.press(value)}
            />
          ))}
        </View>
      </View>
    )
  }
}

const styles = ScaledSheet.create({
  row: { flexGrow: 1, flexDirection: 'row', alignItems: 'center', marginVertical: '7@s' },
})
