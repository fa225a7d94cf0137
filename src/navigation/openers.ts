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

/** Opens a user's profile; for the signed-in user, the profile tab. */
export function goToOtherProfile(id: number) {
  if (isLoggedInUser(id)) Router.push('userProfile')
  else Router.push('otherProfile', { id })
}

/** The content of a gallery: a list, a single photo, or a campaign's photos, which the gallery loads itself. */
export interface GalleryParams {
  title?: string | null
  /** The index of the item that is shown first. */
  selectedIndex?: number
  /** The list of the screen that opens the gallery: pages that the gallery loads appear in both. */
  paginator?: PagedItems<PhotoItemRecord>
  /** Instead of `paginator`: a list that doesn't change. */
  photos?: PhotoItemRecord[]
  /** Instead of a list: a single photo. */
  photoId?: number
  /** The campaign of all photos. Without a list, the gallery loads the campaign's photos. */
  campaign?: CampaignRecord
  /** Opened from the campaign's detail, which also shows photos without an author. */
  isDetailCampaign?: boolean
  /** Different for each opening, so that a gallery can open above another one. */
  id?: number
}

export function goToSinglePhoto(photoId: number, title: string | null = null, isPhoto = true) {
  if (isPhoto) Router.push('photoGallery', { photoId, title: title ?? Strings.label_user_profile_photos_gallery })
  else Router.push('videoGallery', { photoId, title: title ?? Strings.label_user_profile_videos_gallery })
}

/** `isVoted`: shows the photos one by one, for voting. */
export function showGallery(params: GalleryParams, mediaType: CampaignRecord['mediaType'] = 'photo', isVoted = false) {
  if (mediaType !== 'photo') Router.push('videoGallery', { ...params, id: Math.random() })
  else if (isVoted) Router.push('paginatedPhotoGallery', { ...params, id: Math.random() })
  else Router.push('photoGallery', params)
}

export type WorkflowPopupParams = {
  photo: { id: number }
  campaign: { id: number }
}

/** Shows the steps of a photo's approval. `random` makes a workflow that is already open load it again. */
export const openPopupWorkflow = (params: WorkflowPopupParams, open = Router.jump) =>
  open('workflowPhoto', { ...params, random: Math.random() })

export const openCampaignApproved = (photo_id: number) => Router.push('campaignApproved', { photo_id })

/**
 * Opens a web page inside the app, or in the browser if `external` is set, if the address asks for it, or if the
 * phone's web view can't show it. Other addresses open in other apps, or are refused.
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

/** The id in an address such as ".../tournament/ID". */
function competitionOf(href: string) {
  const pieces = href.split('/')
  const id = pieces.pop()
  return pieces.includes('tournament') ? id : undefined
}

const isMail = (href: string) => /^\s*mailto:/i.test(href)

/**
 * Texts may contain links written by users. Only links to a competition, a web page or an email address may be opened.
 */
export const mayFollow = (href: string) => Boolean(competitionOf(href)) || isPage(href) || isMail(href)

/** Opens a link in a text; `target` is the attribute of its HTML tag. */
export function followLink(href: string, target?: string) {
  const id = competitionOf(href)
  if (id) Router.push('tournament', { id })
  else if (mayFollow(href)) openUrl(href, href, isMail(href) || target === '_blank' || href.endsWith('.pdf'))
}

/** Says that this version is too old for the service. The popup only offers the way to the store. */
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
    onConfirm: () => links.open(page).catch(() => {}), // the next refused call shows the popup again
    onBackButtonPress: () => true,
  })
}
