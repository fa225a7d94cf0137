import anonymous from '@/assets/anonymous.webp'
import rank from '@/assets/rank.webp'
import type { CampaignRecord } from '@/campaigns/records'
import { Strings } from '@/core/Strings'
import { Router } from '@/navigation/Router'
import { updateNoLongerDisplayDetail, updateNoLongerDisplayList } from '@/session/session'
import { UserDataStorage } from '@/session/UserDataStorage'
import { Colors } from '@/theme/Colors'

const look = {
  showConfirmButton: true,
  confirmText: Strings.label_all_clear,
  confirmColor: Colors.blue,
  closable: false,
}

/** Shows once per campaign that its ranking is official now. */
export function openFrozenRankingModalDetail({ id, hasStartedRanking }: CampaignRecord) {
  const { noLongerDisplayDetail, noLongerDisplayDetailPerCampaign } = UserDataStorage.getData() ?? {}
  if (!hasStartedRanking || noLongerDisplayDetail || noLongerDisplayDetailPerCampaign?.[id]) return
  Router.push('modalNoLongerDisplay', {
    ...look,
    title: Strings.label_no_longer_display_title_detail,
    message: Strings.label_no_longer_display_message_detail,
    imageSource: rank,
    checkBoxAction: (value: boolean) => updateNoLongerDisplayDetail(value),
  })
  updateNoLongerDisplayDetail(true, id)
}

/** Explains once per campaign why its photos have no authors, as soon as their gallery is open. */
export function openFrozenRankingModalList({ id, hasStartedRandomRanking }: CampaignRecord) {
  const { noLongerDisplayList, noLongerDisplayListPerCampaign } = UserDataStorage.getData() ?? {}
  if (!hasStartedRandomRanking || noLongerDisplayList || noLongerDisplayListPerCampaign?.[id]) return
  setTimeout(() => {
    if (Router.currentScene !== 'photoGallery') return
    Router.push('modalNoLongerDisplay', {
      ...look,
      title: Strings.label_no_longer_display_title_list,
      message: Strings.label_no_longer_display_message_list,
      imageSource: anonymous,
      checkBoxAction: (value: boolean) => updateNoLongerDisplayList(value),
    })
    updateNoLongerDisplayList(true, id)
  }, 200)
}
