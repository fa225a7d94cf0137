import type { ReactNode } from 'react'
import { Text, View } from 'react-native'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { TouchableWithoutFeedbackDebounced } from '@/components/TouchableWithoutFeedbackDebounced'
import { fromNowFormatLocale } from '@/core/dateTexts'
import { FontStyle } from '@/theme/FontStyle'
import { ChatStyle } from '@/theme/sheets/ChatStyle'

interface Props {
  picture: ReactNode
  /** Where the picture leads, if elsewhere than the message. */
  onPressPicture?: () => void
  /** Who is on the picture. */
  pictureLabel?: string
  date: string
  /** The message. */
  children: ReactNode
  /** A picture behind the message. */
  end?: ReactNode
  onPress?: () => void
  /** What has presses of its own. */
  buttons?: ReactNode
}

/** An item of the notification centre: who, what, when. */
export function MessageRow({ picture, onPressPicture, pictureLabel, date, children, end, onPress, buttons }: Props) {
  const content = (
    <>
      {!onPressPicture && picture}
      <View style={ChatStyle.messageInfo}>
        {children}
        <Text style={[FontStyle.text_book_11, ChatStyle.textMessageTime]}>{fromNowFormatLocale(date)}</Text>
      </View>
      {end}
    </>
  )
  return (
    <View style={ChatStyle.messageRow}>
      {onPressPicture && (
        <TouchableOpacityDebounced accessibilityLabel={pictureLabel} activeOpacity={0.6} onPress={onPressPicture}>
          {picture}
        </TouchableOpacityDebounced>
      )}
      {onPress ? (
        <TouchableWithoutFeedbackDebounced style={ChatStyle.messageContent} onPress={onPress}>
          {content}
        </TouchableWithoutFeedbackDebounced>
      ) : (
        <View style={ChatStyle.messageContent}>{content}</View>
      )}
      {buttons}
    </View>
  )
}
