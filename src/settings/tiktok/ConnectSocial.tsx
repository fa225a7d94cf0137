import { useState } from 'react'
import { Text, View } from 'react-native'
import { refusalOf } from '@/api/Api'
import { CustomButton } from '@/components/CustomButton'
import { ImageRounded } from '@/components/ImageRounded'
import { SearchInput } from '@/components/SearchInput'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { useInstance } from '@/core/Model'
import { Strings } from '@/core/Strings'
import { TypedSearch } from '@/core/TypedSearch'
import { renderBoldMatchText } from '@/core/textLooks'
import { goToVerifyAccount } from '@/entries/verifyAccount'
import { notifyChange } from '@/navigation/changes'
import { isAlreadyHandled, showMessage } from '@/navigation/message'
import type { SceneProps } from '@/navigation/SceneRoute'
import { KeyboardAvoiding } from '@/platform/KeyboardAvoiding'
import { keyboard } from '@/platform/keyboard'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { Spinner } from '@/theme/Spinner'
import { ScaledSheet, scale } from '@/theme/scale'
import type { SettingsScenes } from '../scenes'
import type { SocialProfile, UsernameSuggestion } from './TiktokAccountService'

type Props = SettingsScenes['connectSocial'] & SceneProps

const TYPING_PAUSE = 500

function ask({ username, picture }: SocialProfile, onConfirm: () => void) {
  const { text_regular_13_lh18_ls08: plain, text_medium_13_lh18_ls08: bold } = FontStyle
  showMessage({
    title: Strings.label_are_you_sure,
    message: renderBoldMatchText(
      Strings.formatString(Strings.label_are_you_sure_your_account, username),
      username,
      [plain, styles.question],
      bold,
    ),
    imageComponent: <ImageRounded uri={picture} size={scale(50)} style={styles.picture} />,
    showCancelButton: true,
    showConfirmButton: true,
    onConfirm,
  })
}

/** Asks for the user's name at a social network and links that account. */
export function ConnectSocial({ subtitle, placeholder, scene, ...callbacks }: Props) {
  const { searchingCallback, connectionCallback, confirmationCallback } = callbacks
  const [text, setText] = useState('')
  /** Null until the first search has succeeded. */
  const [names, setNames] = useState<UsernameSuggestion[] | null>(null)
  const [isLoading, setIsLoading] = useState(false)
  const [error, setError] = useState<string | null>(null)
  const typed = useInstance(() => new TypedSearch())

  const search = async (name: string) => {
    const isNewest = typed.begin()
    const found = await searchingCallback?.(name).catch(() => null) // keep the old names
    if (found && isNewest()) setNames(found)
  }

  const changeText = (changed: string) => {
    setText(changed)
    setError(null)
    typed.beginAfter(TYPING_PAUSE, () => search(changed))
  }

  const choose = (name: string) => {
    typed.stop()
    setText(name)
    setError(null)
    keyboard.dismiss()
  }

  const fail = (failure?: unknown) => {
    setIsLoading(false)
    setError(isAlreadyHandled(failure) ? null : (refusalOf(failure)?.message ?? Strings.message_general_error))
  }

  const confirm = async (username: string) => {
    try {
      const account = await confirmationCallback(username)
      if (scene.isOpen()) {
        scene.leave()
        if (account?.isLinked === false) goToVerifyAccount(account)
      }
      notifyChange('settings', 'now')
    } catch (failure) {
      fail(failure)
    }
  }

  const connect = async () => {
    keyboard.dismiss()
    if (!connectionCallback) return
    setIsLoading(true)
    try {
      const profile = await connectionCallback(text)
      if (!scene.isOpen()) return
      if (!profile) return fail()
      setIsLoading(false)
      ask(profile, () => confirm(profile.username))
    } catch (failure) {
      fail(failure)
    }
  }

  return (
    <KeyboardAvoiding style={styles.page}>
      <Text style={[FontStyle.text_book_16, styles.subtitle]}>{subtitle}</Text>
      <SearchInput
        text={text}
        onChangeText={changeText}
        placeholder={placeholder}
        autoCapitalize="none"
        error={error}
        data={names}
        renderItem={({ item: { title, picture } }) => (
          <TouchableOpacityDebounced style={styles.name} onPress={() => choose(title)}>
            <ImageRounded uri={picture} size={scale(35)} />
            <Text numberOfLines={1} style={[FontStyle.text_normal_16, styles.nameText]}>
              {title}
            </Text>
          </TouchableOpacityDebounced>
        )}
        textInputStyle={[styles.field, error !== null && styles.wrong]}
        listStyle={styles.names}
      />
      <View style={styles.footer}>
        {isLoading ? <Spinner /> : <CustomButton text={Strings.label_confirm} disabled={!text} onPress={connect} />}
      </View>
    </KeyboardAvoiding>
  )
}

const styles = ScaledSheet.create({
  page: { flex: 1, paddingHorizontal: '24@s', paddingTop: '20@s', backgroundColor: Colors.white },
  subtitle: { marginBottom: '20@s', textAlign: 'center' },
  field: {
    alignItems: 'center',
    height: '50@s',
    paddingHorizontal: '20@s',
    borderRadius: '25@s',
    borderWidth: '1@s',
    borderColor: Colors.gray6,
  },
  wrong: { borderColor: Colors.red },
  names: { marginTop: '10@s' },
  name: { flexDirection: 'row', alignItems: 'center', gap: '10@s', paddingVertical: '10@s' },
  nameText: { flex: 1 },
  footer: { height: '46@s', alignItems: 'center', marginVertical: '20@s' },
  question: { textAlign: 'center' },
  picture: { marginBottom: '10@s' },
})
