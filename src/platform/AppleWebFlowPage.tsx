import { useEffect, useState } from 'react'
import { Modal } from 'react-native'
import { type AppleRequest, appleWebFlow } from './appleWebFlow'
import { WebPage } from './WebPage'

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

/** Shows Apple's sign-in page on Android while `appleSignIn.signIn` waits for it. Mount it once, in the sign-in. */
export function AppleWebFlowPage() {
  const [request, setRequest] = useState<AppleRequest | null>(null)
  useEffect(() => appleWebFlow.requests.subscribe(setRequest), [])
  if (!request) return null
  return (
    <Modal animationType="slide" onRequestClose={() => request.end(null)}>
      <WebPage
        url={request.url}
        isPrivate
        scriptBeforeLoad={catchForm(request.redirectUri)}
        onMessage={(text) => {
          const answer = read(text)
          if (answer) request.end(answer)
        }}
      />
    </Modal>
  )
}
