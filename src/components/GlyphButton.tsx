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
  /** What a screen reader says, where the glyph's own name is too little. */
  label?: string
  size?: number
  /** Also an animated one. */
  color?: ComponentProps<typeof AnimatedIcon>['color']
  disabled?: boolean
  /** How far around it a touch still counts. Of two buttons nearer than that the later one takes touches of the other. */
  hitSlop?: number
  /** Its place, and the disc behind it where there is one. */
  style?: StyleProp<ViewStyle>
  testID?: string
}

/** A glyph to press. */
export function GlyphButton({ name, label, size = scale(25), color = Colors.black, hitSlop = 15, ...props }: Props) {
  const beside = -hitSlop
  return (
    <TouchableOpacityDebounced {...props} hitSlop={hitSlop} accessibilityLabel={label ?? spokenGlyph(name)}>
      {/* A browser knows no `hitSlop`. */}
      <View style={{ position: 'absolute', top: beside, right: beside, bottom: beside, left: beside }} />
      {typeof color === 'string' ? (
        <Icon name={name} size={size} color={color} />
      ) : (
        <AnimatedIcon name={name} size={size} color={color} />
      )}
    </TouchableOpacityDebounced>
  )
}
