import { Text } from 'react-native'
import { CustomButton } from '@/components/CustomButton'
import { REMOVED_PHOTO, REPORTED_PHOTO } from '@/core/AppConstants'
import { Strings } from '@/core/Strings'
import type { WorkflowPopupRecord } from '@/entries/records'
import { openUrl } from '@/navigation/openers'
import { FontStyle } from '@/theme/FontStyle'
import { WorkflowPhotoStyle as looks } from '@/theme/sheets/WorkflowPhotoStyle'
import { WorkflowStep } from './WorkflowStep'

const text = [FontStyle.text_book_13_ls02, looks.textGray]

const openSupport = () => openUrl(Strings.url_support, Strings.title_support)

/** The entry was reported. It is being checked, or was removed or restored. */
export function WorkflowNotice({ popup: { type, campaign } }: { popup: WorkflowPopupRecord }) {
  if (type === REPORTED_PHOTO) {
    const kind = campaign.isChallenge ? Strings.label_campaign_type_challenge : Strings.label_campaign_type_campaign
    return (
      <WorkflowStep title={Strings.label_photo_reported} titleStyle={looks.reportedTitle}>
        <Text style={text}>{Strings.formatString(Strings.label_photo_reported_waiting, kind, campaign.title)}</Text>
      </WorkflowStep>
    )
  }
  if (type === REMOVED_PHOTO)
    return (
      <WorkflowStep title={Strings.label_photo_removed} titleStyle={looks.reportedTitle}>
        <Text style={text} onPress={openSupport}>
          {Strings.label_photo_removed_waiting}
        </Text>
        <CustomButton type="primary-outline" text={Strings.label_receive_support} onPress={openSupport} />
      </WorkflowStep>
    )
  return (
    <WorkflowStep title={Strings.label_photo_restored} titleStyle={looks.restoredTitle}>
      <Text style={text}>{Strings.label_photo_restored_waiting}</Text>
    </WorkflowStep>
  )
}
