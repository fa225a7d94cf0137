import { FB, FBIGB, IG, IGB, TK } from '@/core/AppConstants'
import { Strings } from '@/core/Strings'
import { openUrl } from '@/navigation/openers'
import { Router } from '@/navigation/Router'
import { userToken } from '@/session/session'
import { connectFb } from '@/store/ActionCreators'
import { store } from '@/store/store'
import type { SocialAccountRecord } from '../records'
import { TiktokAccountService } from '../tiktok/TiktokAccountService'

/**
 * Instagram asks the user for access in the browser, and a link leads back into the app. The URL contains the user's
 * token for the service: never show, store or report it.
 */
function connectInstagram(authorizeUrl?: string) {
  if (!authorizeUrl) return
  const state = JSON.stringify({ token: userToken() })
  openUrl(`${authorizeUrl}&state=${encodeURIComponent(state)}`, undefined, true)
}

const connectTiktok = () =>
  Router.push('connectSocial', {
    title: Strings.label_connect_tiktok,
    subtitle: Strings.label_connect_tiktok_subtitle,
    placeholder: Strings.label_connect_tiktok_placeholder,
    searchingCallback: TiktokAccountService.searchingTiktokUsername,
    connectionCallback: TiktokAccountService.getTiktokProfile,
    confirmationCallback: TiktokAccountService.confirmConnectionTiktok,
  })

/** Starts linking an account of the network. The step that completes it makes the settings reload. */
export function linkNetwork({ socialName, socialProps }: SocialAccountRecord) {
  if (socialName === IG) connectInstagram(socialProps?.authorizeUrl)
  else if (socialName === FB) store.dispatch(connectFb())
  else if (socialName === IGB) store.dispatch(connectFb(true, true))
  else if (socialName === FBIGB) store.dispatch(connectFb(true))
  else if (socialName === TK) connectTiktok()
}
