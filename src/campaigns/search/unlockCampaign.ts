import { OneAtATime } from '@/core/OneAtATime'
import { Strings } from '@/core/Strings'
import { notifyChange } from '@/navigation/changes'
import { showMessage } from '@/navigation/message'
import { Router } from '@/navigation/Router'
import { CampaignService } from '../CampaignService'

const unlocking = new OneAtATime()

/** Unlocks a secret campaign for the user, and offers to open it. */
export const unlockCampaign = ({ id, code }: { id: number; code?: string }) =>
  unlocking.run(async () => {
    try {
      await CampaignService.unlock(id, code)
    } catch {
      return // with a code that is no longer valid nothing happens
    }
    notifyChange('campaignsList')
    showMessage({
      title: Strings.label_excellent,
      message: Strings.text_unlocked_secret_campaign,
      closable: false,
      showConfirmButton: true,
      confirmText: Strings.label_go_to_campaign,
      onConfirm: () => Router.push('campaignDetails', { id }),
    })
  })
