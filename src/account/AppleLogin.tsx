import { StyleSheet } from 'react-native'
import { useInstance } from '@/core/Model'
import type { SceneProps } from '@/navigation/SceneRoute'
import type { ApplePage } from '@/platform/appleSignIn.types'
import { KeyboardAvoiding } from '@/platform/KeyboardAvoiding'
import { WebPage } from '@/platform/WebPage'
import { Spinner } from '@/theme/Spinner'
import { PaddingFromTop } from '@/theme/sizes'

/** Apple's page ends by submitting a form to the redirect address. This script sends its fields to the app instead. */
const catchForm = (redirectUri: string) => `(() => {
  const target = ${JSON.stringify(redirectUri)}
  const catches = (form) => {
    if (!form.action.startsWith(target)) return false
    window.ReactNativeWebView.postMessage(JSON.stringify(Object.fromEntries(new FormData(form))))
    return true
  }
  const submit = HTMLFormElement.prototype.submit
  HTMLFormElement.prototype.submit = function () { if (!catches(this)) submit.call(this) }
  window.addEventListener('submit', (event) => { if (catches(event.target)) event.preventDefault() }, true)
})(); true`

function read(text: string): Record<string, string> | undefined {
  try {
    return JSON.parse(text)
  } catch {
    return undefined
  }
}

/** Shows Apple's sign-in page on Android. */
export function AppleLogin({ url, redirectUri, end, scene }: ApplePage & SceneProps) {
  useInstance(() => ({ stop: () => end(null) })) // the user went back; after an answer this changes nothing
  return (
    <KeyboardAvoiding style={styles.scene}>
      <WebPage
        url={url}
        isPrivate
        scriptBeforeLoad={catchForm(redirectUri)}
        onMessage={(text) => {
          const answer = read(text)
          if (!answer) return
          end(answer)
          scene.leave()
        }}
        loading={<Spinner />}
      />
    </KeyboardAvoiding>
  )
}

const styles = StyleSheet.create({ scene: { flex: 1, paddingTop: PaddingFromTop } })
