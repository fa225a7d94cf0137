import { View } from 'react-native'
import { Colors } from '@/theme/Colors'
import { type GlyphName, Icon } from '@/theme/Icon'
import { ScaledSheet } from '@/theme/scale'
import { TouchableOpacityDebounced } from './TouchableOpacityDebounced'

export interface GlyphTab<Value> {
  value: Value
  active: GlyphName
  inactive: GlyphName
  /** For screen readers. */
  label: string
}

interface Props<Value> {
  tabs: GlyphTab<Value>[]
  selected: Value
  onSelect: (value: Value) => void
}

/** A row of tabs that show only an icon. */
export const GlyphTabs = <Value extends string | number>({ tabs, selected, onSelect }: Props<Value>) => (
  <View style={styles.row} role="tablist">
    {tabs.map(({ value, active, inactive, label }) => {
      const isSelected = value === selected
      return (
        <TouchableOpacityDebounced
          key={value}
          accessibilityRole="tab"
          accessibilityLabel={label}
          aria-selected={isSelected}
          style={[styles.tab, isSelected && styles.selected]}
          onPress={() => onSelect(value)}
        >
          <Icon name={isSelected ? active : inactive} size={30} color={isSelected ? Colors.totalBlack : '#848DA0'} />
        </TouchableOpacityDebounced>
      )
    })}
  </View>
)

const styles = ScaledSheet.create({
  row: { height: 48, flexDirection: 'row', backgroundColor: Colors.white },
  tab: {
    flex: 1,
    marginBottom: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 1,
    borderBottomColor: '#F4F5F8',
  },
  selected: { borderBottomColor: Colors.black },
})
