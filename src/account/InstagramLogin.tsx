import { useRef, useState } from 'react'
import { View } from 'react-native'
import { recordOf, textOf } from '@/api/read'
import { BaseUrl } from '@/core/AppConstants'
import { buildSettings } from '@/core/buildSettings'
import { Strings } from '@/core/Strings'
import { showMessage } from '@/navigation/message'
import type { SceneProps } from '@/navigation/SceneRoute'
import { originOf } from '@/platform/addresses'
import { KeyboardAvoiding } from '@/platform/KeyboardAvoiding'
import { WebPage } from '@/platform/WebPage'
import { userToken } from '@/session/session'
import { sessionOf } from '@/session/UserDataStorage'
import { endLoginInstagram, setSocialInfo } from '@/store/ActionCreators'
import { store } from '@/store/store'
import type { SocialInfoReply } from '@/store/userData'
import { Spinner } from '@/theme/Spinner'
import { ScaledSheet } from '@/theme/scale'
import { PaddingFromTop } from '@/theme/sizes'

interface Props extends SceneProps {
  clientId?: string
  /** The sign-in request. Without it an Instagram account is linked to the signed-in user. */
  state?: Record<string, unknown>
}

type Outcome = { success?: boolean; data?: unknown }

// What a page posts goes to the app, and so does its whole content once it has loaded.
const REDIRECT_MESSAGES = 'window.postMessage = (data) => window.ReactNativeWebView.postMessage(String(data)); true'
const SEND_CONTENT = 'window.ReactNativeWebView.postMessage(document.body.innerHTML); true'

const ENTITIES: Record<string, string> = { '&lt;': '<', '&gt;': '>', '&nbsp;': '\u00a0', '&amp;': '&' }

/** The service's answer in a page's HTML; null for any other page. */
function readOutcome(html: string): Outcome | null {
  const json = /<div class="quelvor-response">(.*)<\/div>/.exec(html)?.[1]
  try {
    return JSON.parse((json ?? '').replace(/&(lt|gt|nbsp|amp);/g, (entity) => ENTITIES[entity] ?? entity))
  } catch {
    return null
  }
}

function addressOf({ clientId = buildSettings.instagramClientId, state }: Props) {
  const query = {
    client_id: clientId,
    redirect_uri: BaseUrl + (state ? 'api/v5/authenticationV2' : 'api/v5/setInstagramToken'),
    response_type: 'code',
    state: JSON.stringify(state ? { version: 'V7', ...state } : { token: userToken(), version: 'V7' }),
  }
  const pairs = Object.entries(query).map(([key, value]) => `${key}=${encodeURIComponent(value)}`)
  return `${buildSettings.instagramUrl}oauth/authorize/?${pairs.join('&')}`
}

/** Answers whether the outcome's data make a session. */
function takeSession(data: unknown) {
  // Linking an account gives no new token: the user stays signed in with the present one.
  const session = { internal_token: userToken(), ...sessionOf(data) }
  if (!session.internal_token) return false
  const { facebook_logged, instagram_logged } = recordOf<SocialInfoReply>(data)
  store.dispatch(endLoginInstagram(session))
  store.dispatch(setSocialInfo({ facebook_logged, instagram_logged }))
  return true
}

/** Instagram's own page, which ends on one of the service's. */
export function InstagramLogin(props: Props) {
  const [address] = useState(() => addressOf(props)) // the token in it may change, which would load the page anew
  const hasEnded = useRef(false)

  const read = (text: string, origin: string | null) => {
    // The user may follow links from Instagram's page to anywhere: only the service can start a session.
    if (hasEnded.current || origin !== originOf(BaseUrl)) return
    const outcome = readOutcome(text)
    if (!outcome) return
    hasEnded.current = true
    const isSignedIn = outcome.success === true && takeSession(outcome.data)
    props.scene.leave()
    if (isSignedIn) return
    const message = (outcome.success !== true && textOf(outcome.data)) || Strings.message_error_try_again
    setTimeout(() => showMessage({ title: Strings.label_error, message }), 500) // once the scene has gone
  }

  return (
    <KeyboardAvoiding style={styles.scene}>
      <WebPage
        url={address}
        isPrivate
        style={styles.page}
        scriptBeforeLoad={REDIRECT_MESSAGES}
        scriptAfterLoad={SEND_CONTENT}
        onMessage={read}
        loading={
          <View style={styles.loading}>
            <Spinner />
          </View>
        }
      />
    </KeyboardAvoiding>
  )
}

const styles = ScaledSheet.create({
  scene: { flex: 1, paddingTop: PaddingFromTop },
  page: { flex: 0.9 },
  loading: { marginBottom: 50 },
})
