import { useEffect, useRef, useState } from 'react'
import { Text } from 'react-native'
import type { RootScenes } from '@/app/modalScenes'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { OneAtATime } from '@/core/OneAtATime'
import { Strings } from '@/core/Strings'
import { setLightStatusBar } from '@/core/statusBar'
import { Router } from '@/navigation/Router'
import type { SceneProps } from '@/navigation/SceneRoute'
import { setFirstStackKey } from '@/session/tabHistory'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet } from '@/theme/scale'
import { CodeForm, SaveButton } from './CodeForm'
import { CodePage } from './CodePage'
import { sendFriendCode } from './sendFriendCode'

/** Asks for a friend's code at the end of a registration. */
export function SetFriendCode({ credits, scene }: RootScenes['friendCodeLightbox'] & SceneProps) {
  /** Null until something is typed. */
  const code = useRef<string | null>(null)
  const [sending] = useState(() => new OneAtATime())

  useEffect(setLightStatusBar, [])

  const changeCode = (typed: string) => {
    code.current = typed
  }

  const enterApp = () => {
    // A user who has skipped the code while it was being sent is already in the app.
    if (!scene.isOpen()) return false
    setFirstStackKey()
    Router.reset('main')
    return true
  }

  // The service would refuse a second request, though the first was accepted.
  const send = () => sending.run(() => sendFriendCode(code.current, 'outMessage', enterApp))

  return (
    <CodePage>
      <CodeForm credits={credits ?? 0} onChangeCode={changeCode} onSubmit={send} />
      <SaveButton style={styles.save} onPress={send} />
      <TouchableOpacityDebounced accessibilityRole="button" hitSlop={15} style={styles.skip} onPress={enterApp}>
        <Text style={[FontStyle.text_medium_16, styles.skipText]}>{Strings.label_no_code}</Text>
      </TouchableOpacityDebounced>
    </CodePage>
  )
}

const styles = ScaledSheet.create({
  save: { marginTop: '20@vs' },
  skip: { marginTop: '40@vs' },
  skipText: { color: Colors.white },
})
