import { Api } from '@/api/Api'
import { pathSegment } from '@/api/pathSegment'
import { Strings } from '@/core/Strings'
import { tellChange } from '@/navigation/changes'
import { showMessage } from '@/navigation/message'
import { Router } from '@/navigation/Router'

let isUnlocking = false

/** Makes a secret campaign one of the user's, and offers to go there. */
export async function unlockCampaign({ id, code }: { id: number; code?: string }) {
  if (isUnlocking) return // the service takes its time, and the user presses again
  isUnlocking = true
  try {
    await Api.post(`api/campaigns/${pathSegment(id)}/unlock`, { code })
  } catch {
    return // a code that is no longer valid leaves everything as it is
  } finally {
    isUnlocking = false
  }
  tellChange('campaignsList')
  showMessage({
    title: Strings.label_excellent,
    message: Strings.text_unlocked_secret_campaign,
    closable: false,
    showConfirmButton: true,
    confirmText: Strings.label_go_to_campaign,
    onConfirm: () => Router.push('campaignDetails', { id }),
  })
}
