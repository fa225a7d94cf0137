import type { ComponentProps } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { spokenGlyph } from '@/components/spokenGlyph'
import { Colors } from '@/theme/Colors'
import { AnimatedIcon, type GlyphName, Icon } from '@/theme/Icon'
import { scale } from '@/theme/scale'
import { TouchableOpacityDebounced } from './TouchableOpacityDebounced'

interface Props {
  name: GlyphName
  onPress?: () => void
  /** For screen readers. Default: the icon's usual label. */
  label?: string
  size?: number
  /** May be animated. */
  color?: ComponentProps<typeof AnimatedIcon>['color']
  disabled?: boolean
  /** Touches this far around the button also count. Where the areas of two buttons overlap, the later one gets them. */
  hitSlop?: number
  style?: StyleProp<ViewStyle>
  testID?: string
}

/** A button that shows only an icon. */
export function GlyphButton({ name, label, size = scale(25), color = Colors.black, hitSlop = 15, ...props }: Props) {
  const outset = -hitSlop
  return (
    <TouchableOpacityDebounced {...props} hitSlop={hitSlop} accessibilityLabel={label ?? spokenGlyph(name)}>
      {/* Browsers ignore `hitSlop`: this view enlarges the touch area there. */}
      <View style={{ position: 'absolute', top: outset, right: outset, bottom: outset, left: outset }} />
      {typeof color === 'string' ? (
        <Icon name={name} size={size} color={color} />
      ) : (
        <AnimatedIcon name={name} size={size} color={color} />
      )}
    </TouchableOpacityDebounced>
  )
}
