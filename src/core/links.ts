import { Api } from '@/api/Api'
import {
  CATEGORY_CAMPAIGNS,
  MAX_OFFSET_TO_REFRESH_CAMPAIGNS_LIST,
  notificationType,
  offsetCampaignsList,
} from '@/core/AppConstants'
import { GLOBAL_REFRESH_ACCOUNT_SECTION, GlobalState, isLoggedIn } from '@/core/GlobalState'
import { inOrder } from '@/core/keyedQueue'
import { goToOtherProfile } from '@/core/openers'
import { settings } from '@/core/settings'
import { Router } from '@/navigation/Router'
import { setRefreshOnEnterScene } from '@/navigation/refreshWishes'
import { attribution } from '@/platform/attribution'
import { forMembers } from '@/session/forMembers'
import { addBranchCampaign, branchCampaigns, clearBranchCampaigns } from '@/session/storedLists'

// Links of the attribution service

/** What the attribution service tells about an opened link: the link's own keys beside the service's. */
export type LinkData = Record<string, unknown>

async function report(link: LinkData) {
  if (!isLoggedIn()) return addBranchCampaign(link)
  const links = [...(await branchCampaigns()), link]
  await Api.get('api/v5/setBranchData', { branchCampaigns: JSON.stringify(links) })
  await clearBranchCampaigns()
}

/**
 * Tells the service of a followed link, or keeps it for the next sign-in. One link after another, or two quick ones would
 * be reported twice; the stored list has an order of its own, so that nothing else waits for a report.
 */
export const reportLink = (link: LinkData) => {
  inOrder('branchCampaign.report', () => report(link)).catch(() => {}) // an unreported link is dropped
}

/** Of the clicked link's query the named items only: a link must not set anything else of the scene it opens. */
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
    else forMembers(() => Router.jump('accountSection', params))
  } else reportLink(link)
}

/** Follows the links that the attribution service delivers, until the returned function is called. */
export const readDeepLinkBranch = () => attribution.subscribe(followAttributedLink)

// The app's own links

/** The error text at the end of a link back from a social network's sign-in. */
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
  GlobalState.setRefreshKey(true, GLOBAL_REFRESH_ACCOUNT_SECTION)
  setRefreshOnEnterScene('userProfile', true)
  const hasMessage = parts[1]?.includes('errorMessage=')
  Router.jump('socialSection', hasMessage ? { igBasicErrorMessage: errorMessageOf(parts.at(-1) ?? '') } : {})
}

/** Opens what a link to the app names: ".../tournament/ID", ".../user/ID", ".../settings/account?errorMessage=..." */
export function openAppLink(url: string | null | undefined) {
  if (!url || url.includes(settings.facebookScheme)) return // the answer to Facebook's own sign-in
  const pieces = url.replace('#_', '').split('/')
  const id = pieces.pop() ?? ''
  const userId = Number.parseInt(id, 10)
  if (pieces.includes('tournament')) Router.push('tournament', { id })
  else if (pieces.includes('user') && userId) goToOtherProfile(userId)
  else if (pieces.includes('settings')) forMembers(() => openSettings(id))
  else Router.push('campaignsList')
}

// Push messages: which screens are to reload

type RoomParams = { category: number; [field: string]: unknown }

/** The part of a push message's detail that tells whom it concerns. */
type PushMessageDetail = {
  badges?: unknown[]
  room_params?: RoomParams
  pushNotification?: { data?: { popup?: { campaign?: { id?: number } } } }
}

const eventProfileNotification = () => setRefreshOnEnterScene('userProfile', true)

export const eventChatNotification = (detail: { room_params: RoomParams }) =>
  setRefreshOnEnterScene('chat', true, detail.room_params)

/** Something about campaigns has changed: the screen in view reloads now, the others when they are entered. */
export function eventCampaignsList(campaignId: number | null = null) {
  const scene = Router.currentScene
  if (scene === '_campaignsList' && offsetCampaignsList < MAX_OFFSET_TO_REFRESH_CAMPAIGNS_LIST)
    return GlobalState.setCampaignFeedRefresh(true)
  if (scene === '_dashboard') return GlobalState.setDashboardChallengesRefresh(true)
  if (scene === 'campaignDetails' && campaignId !== null) GlobalState.setCampaignDetailsRefresh(true, campaignId)
  setRefreshOnEnterScene('campaignsList', true)
  setRefreshOnEnterScene('dashboard', true)
}

/** Applies a push message that no screen has seen. */
export function onMessageActions(data?: Record<string, string>) {
  if (!data?.data) return
  try {
    const detail: PushMessageDetail = JSON.parse(data.data)
    const campaignId = detail.pushNotification?.data?.popup?.campaign?.id ?? null
    if (detail.badges?.length) return eventProfileNotification()
    const { room_params } = detail
    if (!room_params || !notificationType.includes(room_params.category)) return
    eventChatNotification({ room_params })
    if (room_params.category !== CATEGORY_CAMPAIGNS) return
    eventProfileNotification()
    eventCampaignsList(campaignId)
  } catch {} // a message that can't be read concerns no screen
}
