import { type StyleProp, Switch, View, type ViewStyle } from 'react-native'
import { Colors } from '@/theme/Colors'
import { CustomSwitchStyle } from '@/theme/sheets/CustomSwitchStyle'

// In the browser, the thumb has a colour of its own while the switch is on.
const browserProps = { activeThumbColor: Colors.white }

interface Props<Tag> {
  value: boolean
  callback: (value: boolean, tag: Tag | null) => void
  /** Passed to `callback` with each change. */
  callbackProps?: Tag
  boxStyle?: StyleProp<ViewStyle>
  switchStyle?: StyleProp<ViewStyle>
  accessibilityLabel?: string
  testID?: string
}

/** The platform's switch in the app's colours. It always shows `value`. */
export function CustomSwitch<Tag>({ value, callback, callbackProps, boxStyle, switchStyle, ...props }: Props<Tag>) {
  return (
    <View style={[CustomSwitchStyle.boxStyles, boxStyle]}>
      <Switch
        {...props}
        value={value}
        onValueChange={(next) => callback(next, callbackProps ?? null)}
        trackColor={{ false: Colors.gray4, true: Colors.blue }}
        thumbColor={Colors.white}
        {...browserProps}
        style={[CustomSwitchStyle.switchStyles, switchStyle]}
      />
    </View>
  )
}
