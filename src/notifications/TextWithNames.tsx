import type { ReactNode } from 'react'
import { Text, type TextStyle } from 'react-native'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { Icon } from '@/theme/Icon'
import { scale } from '@/theme/scale'

export interface NameInText {
  name?: string
  /** It carries the app's own mark. */
  isQuelvor?: boolean
  onPress?: () => void
  style?: TextStyle
}

interface Props {
  text: string
  /** Each is looked for behind the one before; what isn't found is passed over. */
  names: NameInText[]
  numberOfLines?: number
}

/** A message in which the people and campaigns that it names stand out. */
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
