import type { ComponentProps } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { Colors } from '@/theme/Colors'
import { AnimatedIcon, type GlyphName, Icon } from '@/theme/Icon'
import { scale } from '@/theme/scale'
import { spokenGlyph } from '@/theme/spokenGlyph'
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
  /** How far around it a touch still counts. */
  hitSlop?: number
  /** Its place, and the disc behind it where there is one. */
  style?: StyleProp<ViewStyle>
  testID?: string
}

/** A glyph to press. */
export const GlyphButton = ({ name, label, size = scale(25), color = Colors.black, ...props }: Props) => (
  <TouchableOpacityDebounced hitSlop={15} {...props} accessibilityLabel={label ?? spokenGlyph(name)}>
    {typeof color === 'string' ? (
      <Icon name={name} size={size} color={color} />
    ) : (
      <AnimatedIcon name={name} size={size} color={color} />
    )}
  </TouchableOpacityDebounced>
)
