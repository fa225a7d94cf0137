import type { ComponentProps } from 'react'
import { Animated, Text } from 'react-native'
import glyphs from '@/assets/icons/glyphs.json'
import { scale } from './scale'

export type GlyphName = keyof typeof glyphs

interface Props extends Omit<ComponentProps<typeof Text>, 'children'> {
  name: GlyphName | null | undefined
  size?: number
  color?: string
}

/** An icon of the icon font, in a square of its size. */
export function Icon({ name, size = scale(14), color, style, ...props }: Props) {
  return (
    <Text
      aria-hidden={!props.accessibilityLabel}
      allowFontScaling={false}
      selectable={false}
      {...props}
      style={[
        { fontFamily: 'icomoon', fontSize: size, lineHeight: size, color },
        { fontWeight: 'normal', fontStyle: 'normal', letterSpacing: 0, includeFontPadding: false },
        style,
      ]}
    >
      {name && Object.hasOwn(glyphs, name) ? String.fromCodePoint(glyphs[name]) : ''}
    </Text>
  )
}

export const AnimatedIcon = Animated.createAnimatedComponent(Icon)

/** For the five stock icons (check, apple, plus, minus, hourglass-start), which are in the same font. */
export const StockIcon = Icon

/** Finds the icon that server data names. Returns undefined for an unknown name. */
export function glyphByName(name: string | null | undefined): GlyphName | undefined {
  return name && Object.hasOwn(glyphs, name) ? (name as GlyphName) : undefined
}
