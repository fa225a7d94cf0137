import { noteUser } from '@/core/GlobalState'
import { Strings } from '@/core/Strings'
import { tellChange } from '@/navigation/changes'
import { showMessage } from '@/navigation/message'
import { Router } from '@/navigation/Router'
import { CampaignService } from '../CampaignService'

let isUnlocking = false

/** Makes a secret campaign one of the user's, and offers to go there. */
export async function unlockCampaign({ id, code }: { id: number; code?: string }) {
  if (isUnlocking) return // the service takes its time, and the user presses again
  const isStillThere = noteUser()
  isUnlocking = true
  try {
    await CampaignService.unlock(id, code)
  } catch {
    return // a code that is no longer valid leaves everything as it is
  } finally {
    isUnlocking = false
  }
  if (!isStillThere()) return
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
