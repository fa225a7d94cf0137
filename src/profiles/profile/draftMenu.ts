import type { CampaignOwnerRecord, CampaignRecord } from '@/campaigns/records'
import type { ActionSheetEntry } from '@/components/overlays/ActionSheetMenu'
import { Strings } from '@/core/Strings'
import { formOf } from '@/creation/editor/campaignForm'
import { openPreview } from '@/creation/openPreview'
import { showMessage } from '@/navigation/message'
import { Router } from '@/navigation/Router'
import { Colors } from '@/theme/Colors'
import { ProfileService } from '../ProfileService'

const askToDelete = (draft: CampaignRecord, onDelete: () => void) =>
  showMessage({
    title: Strings.label_delete_draft,
    titleColor: Colors.black,
    message: Strings.message_delete_draft,
    showCancelButton: true,
    showConfirmButton: true,
    onConfirm: async () => {
      const reply = await ProfileService.deleteDraft(draft.id).catch(() => null)
      if (reply?.success) onDelete()
    },
  })

interface Options {
  /** The signed-in user, as the preview shows them. */
  owner?: CampaignOwnerRecord
  onDelete: () => void
}

/** Offers to edit, preview or delete a draft. */
export function openDraftMenu(draft: CampaignRecord, { owner, onDelete }: Options) {
  const entries: ActionSheetEntry[] = [
    {
      type: 1,
      name: Strings.label_edit,
      iconColor: Colors.blue,
      callback: () => Router.push('campaignCreationEditor', { campaign: draft }),
    },
    { type: 1, name: Strings.label_preview, iconColor: Colors.blue, callback: () => openPreview(formOf(draft), owner) },
    {
      type: 1,
      name: Strings.label_delete,
      icon: 'delete',
      iconColor: Colors.red,
      callback: () => askToDelete(draft, onDelete),
    },
    { type: 1, name: Strings.label_cancel_button_searchbar },
  ]
  Router.push('actionsheetmenu', { blocks: entries.map((entry) => [entry]) })
}
