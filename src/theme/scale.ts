import { type ImageStyle, StyleSheet, type TextStyle } from 'react-native'
import { screen } from '@/platform/screen'

/** The window's short side, even if the device is held sideways. */
export const WindowWidth = Math.min(screen.width, screen.height)
/** The window's long side. */
export const WindowHeight = Math.max(screen.width, screen.height)

export const scale = (size: number) => (size * WindowWidth) / 350
export const verticalScale = (size: number) => (size * WindowHeight) / 680
/** Like `scale`, but changes the size only by `factor` of the difference. */
export const moderateScale = (size: number, factor = 0.5) => size + (scale(size) - size) * factor

/** '15@s' is `scale(15)`, '15@vs' `verticalScale(15)`, '15@ms' `moderateScale(15)`, '15@ms0.3' the same with 0.3. */
type ScaledSize = `${number}@s` | `${number}@vs` | `${number}@ms` | `${number}@ms${number}`

/** A style that fits views, texts and images. */
export type AnyStyle = Omit<TextStyle, 'overflow'> & Pick<ImageStyle, 'resizeMode' | 'tintColor' | 'overflow'>

type Scalable<T> = T extends number ? T | ScaledSize : T extends object ? { [K in keyof T]: Scalable<T[K]> } : T

const scaledSize = /^(-?\d+(?:\.\d{1,2})?)@(?:(s|vs)|ms(\d+(?:\.\d{1,2})?)?)$/

function convert(value: unknown): unknown {
  if (typeof value === 'string') {
    const match = scaledSize.exec(value)
    if (!match) return value
    const size = Number(match[1])
    if (match[2] === 's') return scale(size)
    if (match[2] === 'vs') return verticalScale(size)
    return moderateScale(size, match[3] === undefined ? undefined : Number(match[3]))
  }
  if (Array.isArray(value)) return value.map(convert)
  if (value?.constructor !== Object) return value // animated values and native colours stay unchanged
  return Object.fromEntries(Object.entries(value).map(([key, inner]) => [key, convert(inner)]))
}

export const ScaledSheet = {
  create<Name extends string>(styles: Record<Name, Scalable<AnyStyle>>): Record<Name, AnyStyle> {
    return StyleSheet.create(convert(styles) as Record<Name, AnyStyle>)
  },
}
