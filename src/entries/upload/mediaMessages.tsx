import { Text } from 'react-native'
import type { CampaignRecord } from '@/campaigns/records'
import { CustomButton } from '@/components/CustomButton'
import { Strings } from '@/core/Strings'
import { showMessage } from '@/navigation/message'
import { Router } from '@/navigation/Router'
import type { PickedMedia } from '@/platform/mediaPicker.types'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet } from '@/theme/scale'

const strong = (text: string) => <Text style={FontStyle.text_medium_13_lh18_ls08}>{text}</Text>

/** Whether the file is small and short enough for the campaign. If not, a popup says so. */
export function checkMedia({ size, duration }: PickedMedia, campaign: CampaignRecord) {
  const { mediaSize, mediaSizeTxt, mediaDuration } = campaign
  if (size > (mediaSize || 24_000_000)) {
    showMessage({
      title: Strings.message_error_title,
      message: Strings.formatString(Strings.message_error_image_too_large, mediaSizeTxt || 24),
    })
    return false
  }
  if (!mediaDuration || duration <= mediaDuration * 1000) return true
  showMessage({
    title: Strings.title_error_upload_video,
    message: (
      <>
        {Strings.message_error_upload_video_1}
        {strong(Strings.formatString(Strings.message_error_upload_video_2, mediaDuration))}
      </>
    ),
  })
  return false
}

/** Offers to crop a video that doesn't have the campaign's format. */
export const offerCrop = (format: string, onAccept: () => void) =>
  showMessage({
    title: Strings.label_warning,
    message: Strings.formatString(
      Strings.message_error_upload_video_format,
      strong(Strings.formatString(Strings.message_error_upload_video_format_2, format)),
    ),
    customContent: () => (
      <CustomButton
        text={Strings.label_understand}
        buttonStyle={styles.accept}
        onPress={() => {
          Router.pop()
          onAccept()
        }}
      />
    ),
  })

const styles = ScaledSheet.create({
  accept: { marginTop: '20@s', marginBottom: '30@s' },
})
