import type { ReactNode } from 'react'
import { Text } from 'react-native'
import { FontStyle } from '@/theme/FontStyle'
import type { NotificationLink } from '../records'

interface Props {
  text: string
  onPress: (link: NotificationLink) => void
}

/** An older message with links in its text: "[label|address]", "[label|id|user]" or "[label|id|campaign]". */
export function BracketText({ text, onPress }: Props) {
  const pieces: ReactNode[] = []
  let end = 0
  for (const { 0: segment, 1: inner = '', index } of text.matchAll(/\[(.*?)\]/g)) {
    const [title, ref, type] = inner.split('|')
    if (ref === undefined) continue
    pieces.push(
      text.slice(end, index),
      <Text
        key={index}
        role="link"
        style={FontStyle.text_bold_13_ls01}
        onPress={() => onPress({ type: type || 'link', ref, title })}
      >
        {title}
      </Text>,
    )
    end = index + segment.length
  }
  return (
    <Text style={FontStyle.text_regular_13}>
      {pieces}
      {text.slice(end)}
    </Text>
  )
}
