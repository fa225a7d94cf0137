import type { PagedItems } from '@/api/PagedItems'
import type { CampaignRecord } from '@/campaigns/records'
import { buildSettings } from '@/core/buildSettings'
import { isLoggedInUser } from '@/core/GlobalState'
import { Strings } from '@/core/Strings'
import { showAppMessage, showError } from '@/navigation/message'
import { Router } from '@/navigation/Router'
import type { PhotoItemRecord } from '@/photos/records'
import { isPage } from '@/platform/addresses'
import { device } from '@/platform/device'
import { links } from '@/platform/links'

/** The own profile's tab, or another user's profile. */
export function goToOtherProfile(id: number) {
  if (isLoggedInUser(id)) Router.push('userProfile')
  else Router.push('otherProfile', { id })
}

/** What a gallery shows: a list from one of its items on, one photo, or a campaign's photos, which it asks for itself. */
export interface GalleryParams {
  title?: string | null
  /** Where in the list it opens. */
  selectedIndex?: number
  /** The opener's own list: the gallery loads on for both. */
  paginator?: PagedItems<PhotoItemRecord>
  /** In its place, a list that stays as it is. */
  photos?: PhotoItemRecord[]
  /** In place of a list. */
  photoId?: number
  /** That of all photos; alone it stands in place of a list. */
  campaign?: CampaignRecord
  /** Opened from the campaign's detail, which also shows photos without an author. */
  isDetailCampaign?: boolean
  /** Sets one open gallery apart from the next. */
  id?: number
}

export function goToSinglePhoto(photoId: number, title: string | null = null, isPhoto = true) {
  if (isPhoto) Router.push('photoGallery', { photoId, title: title ?? Strings.label_user_profile_photos_gallery })
  else Router.push('videoGallery', { photoId, title: title ?? Strings.label_user_profile_videos_gallery })
}

/** `isVoted`: the photos are shown one by one, to be voted. */
export function showGallery(params: GalleryParams, mediaType: CampaignRecord['mediaType'] = 'photo', isVoted = false) {
  if (mediaType !== 'photo') Router.push('videoGallery', { ...params, id: Math.random() })
  else if (isVoted) Router.push('paginatedPhotoGallery', { ...params, id: Math.random() })
  else Router.push('photoGallery', params)
}

export type WorkflowPopupParams = {
  photo: { id: number }
  campaign: { id: number }
}

/** A photo's way to its approval. `random` makes a workflow already open load it again. */
export const openPopupWorkflow = (params: WorkflowPopupParams, open = Router.jump) =>
  open('workflowPhoto', { ...params, random: Math.random() })

export const openCampaignApproved = (photo_id: number) => Router.push('campaignApproved', { photo_id })

/**
 * Opens a page: inside the app, or in the browser where that is asked for or the system's own view is too old. What is no
 * page is for other apps, or refused.
 */
export function openUrl(url: string, title?: string, external = false, jump = false) {
  const outside =
    external ||
    !isPage(url) ||
    url.includes('quelvor_external_link') ||
    (device.os === 'ios' ? url.includes('http://') || device.apiLevel < 11 : device.apiLevel < 24)
  if (outside) links.open(url).catch(() => showError())
  else if (jump) Router.jump('customWebView', { url, title })
  else Router.push('customWebView', { url, title })
}

/** The last piece of an address in which a piece before it reads "tournament". */
function competitionOf(href: string) {
  const pieces = href.split('/')
  const id = pieces.pop()
  return pieces.includes('tournament') ? id : undefined
}

const isMail = (href: string) => /^\s*mailto:/i.test(href)

/** Users write links, too. Only those to a competition, a page or a mail lead anywhere. */
export const mayFollow = (href: string) => Boolean(competitionOf(href)) || isPage(href) || isMail(href)

/** Opens a link that stands in a text; `target` is the link's own wish where to open. */
export function followLink(href: string, target?: string) {
  const id = competitionOf(href)
  if (id) Router.push('tournament', { id })
  else if (mayFollow(href)) openUrl(href, href, isMail(href) || target === '_blank' || href.endsWith('.pdf'))
}

/** This version is too old for the service: there is no way on but to the store. */
export function downloadNewQuelvorApp() {
  const isAndroid = device.os === 'android'
  const page = isAndroid
    ? `https://play.google.com/store/apps/details?id=${buildSettings.androidPackage}`
    : `https://apps.apple.com/app/id${buildSettings.appStoreId}`
  showAppMessage({
    title: Strings.label_warning,
    message: Strings.message_old_app,
    closable: false,
    showConfirmButton: true,
    confirmText: isAndroid ? Strings.label_store_android : Strings.label_store_ios,
    onConfirm: () => links.open(page).catch(() => {}), // the next refused call asks again
    onBackButtonPress: () => true,
  })
}
