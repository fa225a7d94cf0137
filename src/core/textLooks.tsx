import type { ReactElement } from 'react'
import { type StyleProp, Text, type TextStyle } from 'react-native'

export const capitalize = (text: string) => text.slice(0, 1).toUpperCase() + text.slice(1).toLowerCase()

/** The service writes some line breaks as a backslash and an "n". */
export const nl2br = (text: string) => text.replaceAll('\\n', '\n')

/** Renders a text with the first `match` in bold. With a list, each match is searched for after the one before. */
export function renderBoldMatchText(
  text: string,
  match: string | string[],
  baseStyle?: StyleProp<TextStyle>,
  boldStyle?: StyleProp<TextStyle>,
  plainStyle?: StyleProp<TextStyle>,
  boldColor?: string,
  color?: string,
): ReactElement {
  const [token, ...others] = Array.isArray(match) ? match : [match]
  const start = token ? text.indexOf(token) : -1
  if (!token || start < 0) return <Text style={[baseStyle, plainStyle, color ? { color } : null]}>{text}</Text>
  const rest = text.slice(start + token.length)
  return (
    <Text style={[baseStyle, color ? { color } : null]}>
      {text.slice(0, start)}
      <Text style={[boldStyle, boldColor ? { color: boldColor } : null]}>{token}</Text>
      {Array.isArray(match)
        ? renderBoldMatchText(rest, others, baseStyle, boldStyle, plainStyle, boldColor, color)
        : rest}
    </Text>
  )
}
