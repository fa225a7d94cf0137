import { downloadTikTok, isTikTokInstalled } from '@/core/installedApps'
import { Strings } from '@/core/Strings'
import { showMessage } from '@/navigation/message'
import { openUrl } from '@/navigation/openers'
import { links } from '@/platform/links'
import { Colors } from '@/theme/Colors'

/** Opens the TikTok app, or offers to install it. */
export async function openTikTok(deepLinkURL?: string) {
  const isInstalled = await isTikTokInstalled().catch(() => null)
  if (isInstalled === null) return
  if (isInstalled) {
    if (deepLinkURL) links.open(deepLinkURL).catch(() => {}) // the user sees that nothing opens
    return
  }
  showMessage({
    title: Strings.message_install_tiktok_title,
    message: Strings.message_install_tiktok,
    showCancelButton: true,
    showConfirmButton: true,
    confirmText: Strings.label_download,
    confirmColor: Colors.qualityGradientStart,
    onConfirm: () => openUrl(downloadTikTok(), undefined, true),
  })
}
