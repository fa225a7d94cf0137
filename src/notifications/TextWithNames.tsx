import type { ReactNode } from 'react'
import { Text, type TextStyle } from 'react-native'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { Icon } from '@/theme/Icon'
import { scale } from '@/theme/scale'

export interface NameInText {
  name?: string
  /** Shows the app's logo after the name, for one of the app's own accounts. */
  isQuelvor?: boolean
  onPress?: () => void
  style?: TextStyle
}

interface Props {
  text: string
  /** In the order of the text: each name is searched after the previous one. Names that aren't found are skipped. */
  names: NameInText[]
  numberOfLines?: number
}

/** A message that highlights the names of users and campaigns. */
export function TextWithNames({ text, names, numberOfLines }: Props) {
  const pieces: ReactNode[] = []
  let rest = text
  for (const { name, isQuelvor, onPress, style = FontStyle.text_medium_13 } of names) {
    const start = name ? rest.indexOf(name) : -1
    if (!name || start < 0) continue
    pieces.push(
      rest.slice(0, start),
      <Text key={rest.length} style={style} onPress={onPress} role={onPress && 'link'}>
        {name}
        {isQuelvor && '\u00a0'}
        {isQuelvor && <Icon name="quelvor-logo" size={scale(11)} color={Colors.black_o1} />}
      </Text>,
    )
    rest = rest.slice(start + name.length)
  }
  return (
    <Text style={FontStyle.text_regular_13} numberOfLines={numberOfLines}>
      {pieces}
      {rest}
    </Text>
  )
}
