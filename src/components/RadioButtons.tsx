import { useState } from 'react'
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

/** Radio buttons that keep their selection themselves; `checkedRadio` is only the initial one. */
export function RadioButtons<Value>({ elementList = [], checkedRadio, onRadioButtonChange, style }: Props<Value>) {
  const [chosen, setChosen] = useState(checkedRadio)
  return (
    <View style={style} accessibilityRole="radiogroup">
      <View style={styles.row}>
        {elementList.slice(0, 2).map((items, column) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the columns never change
          <View key={column} style={styles.column}>
            {items.map(({ label, value }) => (
              <Pressable
                key={String(value)}
                hitSlop={15}
                accessibilityRole="radio"
                aria-checked={value === chosen}
                style={({ pressed }) => [RadioButtonStyle.containerRule, pressed && styles.pressed]}
                onPress={() => {
                  setChosen(value)
                  onRadioButtonChange(value)
                }}
              >
                <CheckRing checked={value === chosen} />
                <Text style={[FontStyle.text_book_14, RadioButtonStyle.textRule, RadioButtonStyle.titleRule]}>
                  {label}
                </Text>
              </Pressable>
            ))}
          </View>
        ))}
      </View>
    </View>
  )
}

const styles = ScaledSheet.create({
  row: { flexGrow: 1, flexDirection: 'row' },
  column: { flex: 1 },
  pressed: { opacity: 0.9 },
})
