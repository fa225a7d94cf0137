import type { ReactNode } from 'react'
import { Text, View, type ViewProps } from 'react-native'
import { ScaledSheet, scale } from '@/theme/scale'

const faces = { Book: 'Geomanist-Book', Regular: 'Geomanist', Medium: 'Geomanist-Medium', Bold: 'Geomanist-Bold' }

export interface TypeProps {
  colorText?: string
  backgroundColor?: string
  children?: ReactNode
}

function typed(face: keyof typeof faces, size: number, lineHeight?: number, letterSpacing?: number) {
  const style = {
    fontFamily: faces[face],
    fontSize: scale(size),
    lineHeight: lineHeight && scale(lineHeight),
    letterSpacing: letterSpacing && scale(letterSpacing),
  }
  return ({ colorText, backgroundColor, children }: TypeProps) => (
    <Text style={[style, { color: colorText, backgroundColor }]}>{children}</Text>
  )
}

export const TextBook46 = typed('Book', 46)
export const TextMedium32 = typed('Medium', 32)
export const TextMedium26 = typed('Medium', 26)
export const TextMedium22 = typed('Medium', 22)
export const TextBold20 = typed('Bold', 20)
export const TextMedium20 = typed('Medium', 20)
export const TextBold18 = typed('Bold', 18)
export const TextMedium18 = typed('Medium', 18)
export const TextBook18 = typed('Book', 18)
export const TextMedium17LS02 = typed('Medium', 17, undefined, 0.2)
export const TextMedium17 = typed('Medium', 17)
export const TextBook17 = typed('Book', 17)
export const TextBook17LS02 = typed('Book', 17, undefined, 0.2)
export const TextMedium15LH20 = typed('Medium', 15, 20)
export const TextMedium15 = typed('Medium', 15)
export const TextBook15LH20 = typed('Book', 15, 20)
export const TextBook15 = typed('Book', 15)
export const TextRegular15LH20 = typed('Regular', 15, 20)
export const TextRegular15 = typed('Regular', 15)
export const TextMedium14 = typed('Medium', 14)
export const TextBook14 = typed('Book', 14)
export const TextRegular14 = typed('Regular', 14)
export const TextMedium13LH16 = typed('Medium', 13, 16)
export const TextMedium13 = typed('Medium', 13)
export const TextBook13 = typed('Book', 13)
export const TextRegular13LH16 = typed('Regular', 13, 16)
export const TextRegular13 = typed('Regular', 13)
export const TextRegular11 = typed('Regular', 11)

/** A block with the side margins of a section. */
export const Container = ({ children }: { children?: ReactNode }) => <View style={styles.margins}>{children}</View>

interface RowProps {
  deletePadding?: boolean
  children?: ReactNode
}

/** A row with the side margins of a section. */
export const ContainerRow = ({ deletePadding, children }: RowProps) => (
  <View style={[styles.row, !deletePadding && styles.margins]}>{children}</View>
)

interface ColumnProps extends ViewProps {
  /** How many of the row's six columns it spans. */
  length?: number
  first?: boolean
  last?: boolean
}

export function Column({ length = 6, first, last, style, ...props }: ColumnProps) {
  const margin = scale(4)
  const column = {
    flexGrow: 0.167 * Math.min(length, 6),
    flexShrink: 1,
    flexBasis: 0,
    marginLeft: first || length === 6 ? 0 : margin,
    marginRight: last || length === 6 ? 0 : margin,
  }
  return <View {...props} style={[column, style]} />
}

const styles = ScaledSheet.create({ margins: { marginHorizontal: '15@s' }, row: { flexDirection: 'row' } })
