import { useState } from 'react'
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native'
import { useChange } from '@/core/useChange'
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
  /** Replaces the group's `buttonsStyle`. */
  buttonStyle?: StyleProp<ViewStyle>
}

interface Props<Value> {
  buttons: ToggleButtonItem<Value>[]
  value?: Value
  onChange: (value: Value) => void
  /** The selection only follows `value`. Otherwise a press moves it at once. */
  valueEqualProps?: boolean
  buttonsStyle?: StyleProp<ViewStyle>
  style?: StyleProp<ViewStyle>
  mainStyle?: StyleProp<ViewStyle>
}

/** A row of pills; one is selected. Those that don't fit are in the next row. */
export function CustomToggleButtonGroup<Value>({
  buttons,
  value,
  onChange,
  valueEqualProps,
  buttonsStyle,
  style,
  mainStyle,
}: Props<Value>) {
  const [chosen, setChosen] = useState(value)
  useChange(value, () => setChosen(value))
  const selected = valueEqualProps ? value : chosen
  return (
    <View style={mainStyle}>
      <View style={[styles.row, style]} accessibilityRole="radiogroup">
        {buttons.map(({ value: buttonValue, buttonStyle, ...button }) => (
          <CustomToggleButton
            key={String(buttonValue)}
            {...button}
            buttonStyle={buttonStyle ?? buttonsStyle}
            toggled={buttonValue === selected}
            onPress={() => {
              setChosen(buttonValue)
              onChange(buttonValue)
            }}
          />
        ))}
      </View>
    </View>
  )
}

const styles = ScaledSheet.create({
  row: { flexGrow: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: '8@s', marginVertical: '7@s' },
})
