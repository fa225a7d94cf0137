import type { ComponentRef, Ref } from 'react'
import type { TextInput } from 'react-native'
import { StickyInputText } from '@/components/StickyInputText'
import { GLOBAL_USER_ID, useGlobals } from '@/core/GlobalState'
import { useStateOf } from '@/core/Model'
import { Strings } from '@/core/Strings'
import { modalauthentication } from '@/session/signIn'
import { Colors } from '@/theme/Colors'
import { ScaledSheet } from '@/theme/scale'
import { AboveKeyboard } from '../AboveKeyboard'
import type { CommentDraft } from './CommentDraft'

interface Props {
  draft: CommentDraft
  onSend: () => void
  /** The viewer may not write. */
  isBanned?: boolean
  inputRef: Ref<ComponentRef<typeof TextInput>>
}

/** The field to write a comment, at the bottom of the screen. */
export function CommentBar({ draft, onSend, isBanned, inputRef }: Props) {
  const { text, isSending } = useStateOf(draft)
  const isGuest = useGlobals((get) => get(GLOBAL_USER_ID)) === null
  if (isBanned)
    return (
      <AboveKeyboard style={styles.banned}>
        <StickyInputText
          disabled
          placeholder={Strings.label_banned_to_write_comment}
          containerStyle={styles.banned}
          onPress={doNothing}
        />
      </AboveKeyboard>
    )
  const color = text ? Colors.blue : Colors.gray6
  return (
    <AboveKeyboard>
      <StickyInputText
        inputRef={inputRef}
        placeholder={Strings.label_write_comment_button}
        value={text}
        onChangeText={draft.write}
        maxLength={2200}
        multiline
        // Guests must sign in first. Text that was typed before the session ended stays.
        onPress={isGuest ? modalauthentication : undefined}
        iconName="send-qvt"
        buttonStyle={{ backgroundColor: color }}
        disabled={!isGuest && (!text || isSending)}
        onPressButton={isGuest ? modalauthentication : onSend}
      />
    </AboveKeyboard>
  )
}

const doNothing = () => {}

const styles = ScaledSheet.create({
  banned: { backgroundColor: Colors.gray7 },
})
