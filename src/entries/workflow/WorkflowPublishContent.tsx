import { Text, View } from 'react-native'
import approved from '@/assets/campagna-in-approvazione.webp'
import { CustomButton } from '@/components/CustomButton'
import { Strings } from '@/core/Strings'
import { Deadline } from '@/entries/Deadline'
import type { WorkflowPopupRecord } from '@/entries/records'
import { FontStyle } from '@/theme/FontStyle'
import { WorkflowPhotoStyle as looks } from '@/theme/sheets/WorkflowPhotoStyle'
import { PublishSteps } from './PublishSteps'
import { closingHourOf, isSecondPublication, networkOf } from './publishing'
import { WorkflowStep } from './WorkflowStep'

interface Props {
  popup: WorkflowPopupRecord
  publishOnSocial: () => void
  deletePhoto: () => void
}

/** The entry is approved. The user publishes it on a network, before the deadline and at the allowed hours. */
export function WorkflowPublishContent({ popup, publishOnSocial, deletePhoto }: Props) {
  const { photo, campaign } = popup
  const isSecond = isSecondPublication(popup)
  const { waitingTime, hours_start = '', hours_end = '' } = campaign
  return (
    <Deadline to={photo.endPublicationDate} closingHour={closingHourOf(campaign)} isClosed={!!waitingTime || isSecond}>
      {(timer, isOver) => {
        const isDisabled = !isSecond && (isOver || !!waitingTime)
        return (
          <WorkflowStep
            picture={approved}
            title={isSecond ? Strings.label_photo_approved_fb : Strings.label_photo_approved}
            style={looks.publishContent}
          >
            {!isSecond && (
              <>
                <Text style={[FontStyle.text_book_19, looks.timerStyle]}>{timer}</Text>
                <Text style={FontStyle.text_book_13_ls02}>{Strings.message_remaining_time}</Text>
              </>
            )}
            <PublishSteps textStyle={FontStyle.text_book_13_ls02} />
            <View style={looks.containerButtons}>
              {isDisabled && (
                <Text style={[FontStyle.text_book_13_ls02, looks.textGray, looks.waitingStyle]}>
                  {Strings.formatString(Strings.label_waiting_time, hours_start, hours_end)}
                </Text>
              )}
              <CustomButton
                text={Strings.formatString(Strings.label_publish_on_social, networkOf(popup))}
                disabled={isDisabled}
                onPress={publishOnSocial}
              />
              {!isSecond && <CustomButton type="secondary" text={Strings.label_delete} onPress={deletePhoto} />}
            </View>
          </WorkflowStep>
        )
      }}
    </Deadline>
  )
}
