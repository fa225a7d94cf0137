import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native'
import { followLink } from '@/navigation/openers'
import { Colors } from '@/theme/Colors'
import type { HtmlFormat, HtmlRun } from './parseHtml'

export interface HtmlLook {
  /** Of plain text; headings and all others follow it. */
  style: TextStyle
  linkStyle?: StyleProp<TextStyle>
  selectable?: boolean
  /** Told a pressed link's address and its `target`; without it the link opens. */
  onLinkPress?: (href: string, target?: string) => void
}

interface Props extends HtmlLook {
  format?: HtmlFormat
  runs: HtmlRun[]
  numberOfLines?: number
}

const larger = ({ fontSize = 14, lineHeight }: TextStyle, by: number) => ({
  fontSize: fontSize * by,
  ...(lineHeight && { lineHeight: lineHeight * by }),
})

export function HtmlParagraph({
  format = {},
  runs,
  numberOfLines,
  style,
  linkStyle,
  selectable,
  onLinkPress = followLink,
}: Props) {
  return (
    <Text
      selectable={selectable}
      numberOfLines={numberOfLines}
      style={[style, { textAlign: format.align }, larger(style, format.size ?? 1)]}
    >
      {runs.map(({ key, text, format: { bold, italic, underline, struck, link } }) => {
        if (!(bold || italic || underline || struck || link)) return text // lighter than an element
        const look = [
          bold && styles.bold,
          italic && styles.italic,
          underline && styles.underline,
          struck && styles.struck,
          link && styles.link,
          link && linkStyle,
        ]
        const press = link && { role: 'link' as const, onPress: () => onLinkPress(link.href, link.target) }
        return (
          <Text key={key} style={look} {...press}>
            {text}
          </Text>
        )
      })}
    </Text>
  )
}

const styles = StyleSheet.create({
  bold: { fontFamily: 'Geomanist-Bold' },
  italic: { fontStyle: 'italic' },
  underline: { textDecorationLine: 'underline' },
  struck: { textDecorationLine: 'line-through' },
  link: { fontFamily: 'Geomanist-Medium', color: Colors.blue },
})
