import { type ComponentRef, type Ref, useEffect, useState } from 'react'
import { type TextInput, View } from 'react-native'
import { StickyInputText } from '@/components/StickyInputText'
import { PaddingFromBottom } from '@/core/AppConstants'
import { GLOBAL_USER_ID, useGlobal } from '@/core/GlobalState'
import { Strings } from '@/core/Strings'
import { keyboard } from '@/platform/keyboard'
import { modalauthentication } from '@/session/signIn'
import { Colors } from '@/theme/Colors'
import { ScaledSheet } from '@/theme/scale'

export const MAX_LENGTH = 2200

interface Props {
  text: string
  onChangeText: (text: string) => void
  onSend: () => void
  isSending: boolean
  /** The viewer may not write. */
  isBanned?: boolean
  inputRef: Ref<ComponentRef<typeof TextInput>>
}

/** Where comments are written, at the bottom of their screen. */
export function CommentBar({ text, onChangeText, onSend, isSending, isBanned, inputRef }: Props) {
  const isGuest = useGlobal(GLOBAL_USER_ID) === null
  const [isTyping, setTyping] = useState(false)
  useEffect(
    () =>
      keyboard.subscribe(
        () => setTyping(true),
        () => setTyping(false),
      ),
    [],
  )
  const margin = { paddingBottom: isTyping ? 0 : PaddingFromBottom }
  if (isBanned)
    return (
      <View style={[styles.banned, margin]}>
        <StickyInputText
          disabled
          placeholder={Strings.label_banned_to_write_comment}
          containerStyle={styles.banned}
          onPress={doNothing}
        />
      </View>
    )
  const color = text ? Colors.blue : Colors.gray6
  return (
    <View style={[styles.bar, margin]}>
      <StickyInputText
        inputRef={inputRef}
        placeholder={Strings.label_write_comment_button}
        value={text}
        onChangeText={onChangeText}
        maxLength={MAX_LENGTH}
        multiline
        // What a guest has typed before the session ended stays.
        onPress={isGuest ? modalauthentication : undefined}
        iconName="send-qvt"
        buttonStyle={{ backgroundColor: color }}
        disabled={!isGuest && (!text || isSending)}
        onPressButton={isGuest ? modalauthentication : onSend}
      />
    </View>
  )
}

const doNothing = () => {}

const styles = ScaledSheet.create({
  bar: { backgroundColor: Colors.white },
  banned: { backgroundColor: Colors.gray7 },
})
