import { FB, type IG } from '@/core/AppConstants'
import { sameUserCheck } from '@/core/GlobalState'
import { downloadFacebook, downloadInstagram, isFacebookInstalled, isInstagramInstalled } from '@/core/installedApps'
import { Strings } from '@/core/Strings'
import { showError, showMessage } from '@/navigation/message'
import { openUrl } from '@/navigation/openers'
import { clipboard } from '@/platform/clipboard'
import { device } from '@/platform/device'
import { facebook } from '@/platform/facebook'
import type { FacebookShareContent } from '@/platform/facebook.types'
import { files } from '@/platform/files'
import { sharing } from '@/platform/sharing'
import { Colors } from '@/theme/Colors'

export type Network = typeof FB | typeof IG

const apps = {
  Facebook: {
    isInstalled: isFacebookInstalled,
    storePage: downloadFacebook,
    title: Strings.message_install_facebook_title,
    message: Strings.message_install_facebook,
  },
  Instagram: {
    isInstalled: isInstagramInstalled,
    storePage: downloadInstagram,
    title: Strings.message_install_instagram_title,
    message: Strings.message_install_instagram,
  },
}

/** Whether the network's app is installed. If not, a popup offers to download it. */
export async function hasAppOf(network: Network) {
  const { isInstalled, storePage, title, message } = apps[network]
  try {
    if (await isInstalled()) return true
  } catch {
    return false // unknown, but the user can press again
  }
  showMessage({
    title,
    message,
    showCancelButton: true,
    showConfirmButton: true,
    confirmText: Strings.label_download,
    confirmColor: Colors.qualityGradientStart,
    onConfirm: () => openUrl(storePage(), undefined, true),
  })
  return false
}

/**
 * Passes a picture to the network's app. If the app doesn't open, a popup says so, and the caption is copied so that
 * the user can post it there.
 * `onShare` is called right before the app opens. Returns whether the picture was posted.
 */
export async function sharePhoto(url: string, caption: string, network: Network, onShare = () => {}) {
  const isSameUser = sameUserCheck()
  let copy = ''
  try {
    copy = await urlToLocalUri(url)
    // Facebook's SDK for Android accepts only files. The others need the picture's data.
    const isFile = network === FB && device.os === 'android'
    const image = isFile ? copy : `data:image/jpeg;base64,${await files.readBase64(copy)}`
    if (!isSameUser()) return false
    const share = network === FB ? shareOnFacebook : shareOnInstagram
    const isPosted = await share(image, onShare)
    if (isPosted === null && isSameUser()) await showNotOpened(network, caption)
    return !!isPosted
  } catch {
    if (isSameUser()) showError(Strings.message_general_error)
    return false
  } finally {
    if (copy) deleteFile(copy)
  }
}

async function showNotOpened(network: Network, caption: string) {
  await clipboard.copy(caption)
  const message = Strings.formatString(Strings.message_social_not_opened, network)
  showMessage({ title: Strings.message_general_problem, message })
}

/** Returns whether the picture was posted; null if the app didn't open. */
async function shareOnFacebook(imageUrl: string, onShare: () => void) {
  const content: FacebookShareContent = { contentType: 'photo', photos: [{ imageUrl, userGenerated: true }] }
  const canShare = await facebook.canShare(content).catch(() => null)
  if (canShare === null) return false // unknown, but the user can press again
  if (!canShare) throw 'The app takes no pictures'
  onShare()
  return facebook.share(content).then(
    ({ isCancelled }) => !isCancelled,
    () => null,
  )
}

/** Returns whether the picture was posted; null if the app didn't open. */
async function shareOnInstagram(image: string, onShare: () => void) {
  onShare()
  return sharing.shareImage({ image, app: 'instagram', filename: `image${Math.random()}` }).then(
    () => true,
    () => null,
  )
}

/** Copies a remote file to the device. */
export const urlToLocalUri = (url: string) => files.download(url)

/** Never throws. */
export const deleteFile = (path: string) => files.remove(path).catch((failure: unknown) => failure)
