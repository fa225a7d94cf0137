import { type StyleProp, Switch, View, type ViewStyle } from 'react-native'
import { Colors } from '@/theme/Colors'
import { CustomSwitchStyle } from '@/theme/sheets/CustomSwitchStyle'

// A browser's switch has a second colour for the thumb of one that is on.
const inBrowsers = { activeThumbColor: Colors.white }

interface Props<Tag> {
  value: boolean
  callback: (value: boolean, tag: Tag | null) => void
  /** Handed back with each flip. */
  callbackProps?: Tag
  boxStyle?: StyleProp<ViewStyle>
  switchStyle?: StyleProp<ViewStyle>
  /** What it switches, for screen readers. */
  accessibilityLabel?: string
  testID?: string
}

/** The platform's switch in the app's colours; it shows what `value` says. */
export function CustomSwitch<Tag>({ value, callback, callbackProps, boxStyle, switchStyle, ...props }: Props<Tag>) {
  return (
    <View style={[CustomSwitchStyle.boxStyles, boxStyle]}>
      <Switch
        {...props}
        value={value}
        onValueChange={(next) => callback(next, callbackProps ?? null)}
        trackColor={{ false: Colors.gray4, true: Colors.blue }}
        thumbColor={Colors.white}
        {...inBrowsers}
        style={[CustomSwitchStyle.switchStyles, switchStyle]}
      />
    </View>
  )
}
