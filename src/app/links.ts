import { buildSettings } from '@/core/buildSettings'
import { notifyChange } from '@/navigation/changes'
import { goToOtherProfile } from '@/navigation/openers'
import { Router } from '@/navigation/Router'
import { originOf } from '@/platform/addresses'
import { attribution } from '@/platform/attribution'
import { type LinkData, reportLink } from '@/session/reportLink'
import { requireSignIn } from '@/session/requireSignIn'

// Links of the attribution service

/** Reads only the named items of the clicked link's query: a link must not set any other parameter of its scene. */
function queryOf(link: unknown, names: string[]) {
  const params: Record<string, string> = {}
  try {
    const query = /^https?:\/\/[^?]*\?(.*)$/i.exec(decodeURIComponent(String(link)))?.[1] ?? ''
    for (const item of query.split('&')) {
      const [name = '', value] = item.split('=').map((piece) => piece.trim())
      if (names.includes(name) && value !== undefined) params[name] = value
    }
  } catch {} // not percent-encoded: the scene opens without them
  return params
}

function followAttributedLink({ error, params: link }: { error?: string | null; params?: LinkData }) {
  if (error || !link || link['+non_branch_link'] || link['+clicked_branch_link'] !== true) return
  const referringLink = link['~referring_link']
  if (link.action === 'resetPassword') {
    if (Router.currentScene !== 'changePassword')
      Router.jump('changePassword', queryOf(referringLink, ['resetToken', 'email']))
  } else if (link.action === 'accountSection') {
    const params = queryOf(referringLink, ['igBasicErrorMessage'])
    if (Router.currentScene === 'accountSection') Router.refresh(params)
    else requireSignIn(() => Router.jump('accountSection', params))
  } else reportLink(link)
}

/** Browsers that can't open the app by its links' domain use its own scheme: "quelvor://open?link_click_id=...". */
const isAttributed = (url: string) =>
  buildSettings.linkDomains.includes(originOf(url)?.split('//')[1] ?? '') || /[?&]link_click_id=/.test(url)

/** Opens the links from the attribution service, until the returned function is called. */
export const readDeepLinkBranch = () => attribution.subscribe(followAttributedLink)

// The app's own links

/** The error text in the link with which a social network's sign-in returns to the app. */
function errorMessageOf(query: string) {
  const text = query.replaceAll('&', ',')
  try {
    return decodeURIComponent(text).replace('errorMessage=', '')
  } catch {
    return text.replace('errorMessage=', '')
  }
}

function openSettings(address: string) {
  const parts = address.split('?')
  if (!parts.includes('account')) return Router.jump('menu', {})
  notifyChange('settings', 'now')
  notifyChange('userProfile')
  const hasMessage = parts[1]?.includes('errorMessage=')
  Router.jump('socialSection', hasMessage ? { igBasicErrorMessage: errorMessageOf(parts.at(-1) ?? '') } : {})
}

/** Opens the scene of a link to the app: ".../tournament/ID", ".../user/ID", ".../settings/account?errorMessage=..." */
export function openAppLink(url: string | null | undefined) {
  if (!url || isAttributed(url)) return // the attribution service reports this one with its data
  if (url.includes(buildSettings.facebookScheme)) return // Facebook's own sign-in handles this one
  const pieces = url.replace('#_', '').split('/')
  const id = pieces.pop() ?? ''
  const userId = Number.parseInt(id, 10)
  if (pieces.includes('tournament')) Router.push('tournament', { id })
  else if (pieces.includes('user') && userId) goToOtherProfile(userId)
  else if (pieces.includes('settings')) requireSignIn(() => openSettings(id))
  else Router.push('campaignsList')
}
