import { Text, View } from 'react-native'
import { CustomButton } from '@/components/CustomButton'
import { FB } from '@/core/AppConstants'
import { Strings } from '@/core/Strings'
import { Deadline } from '@/entries/Deadline'
import type { WorkflowPopupRecord } from '@/entries/records'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet, scale } from '@/theme/scale'
import { WorkflowPhotoStyle as looks } from '@/theme/sheets/WorkflowPhotoStyle'
import { PublishSteps } from './PublishSteps'
import { networkOf } from './publishing'
import { WorkflowStep } from './WorkflowStep'

interface Props {
  popup: WorkflowPopupRecord
  publishOnSocial: () => void
}

const text = [FontStyle.text_regular_13_lh18_ls08, looks.centeredContentTextAlign]

/** The entry already takes part. If the user publishes it on the challenge's network, it earns more. */
export function WorkflowPublishSocialScoreContent({ popup, publishOnSocial }: Props) {
  const network = networkOf(popup)
  return (
    <Deadline to={popup.campaign.publicationTimeEndAt} isOverAtZero>
      {(timer, isOver) => (
        <WorkflowStep title={Strings.message_publish_photo} style={looks.publishContent}>
          <Text style={[text, styles.offer]}>{Strings.message_publish_social_score_workflow}</Text>
          <Text style={text}>{Strings.message_remaining_time}</Text>
          <Text style={[FontStyle.text_book_19, looks.timerStyle]}>{timer}</Text>
          <PublishSteps textStyle={FontStyle.text_regular_13_lh18_ls08} />
          <View style={looks.containerButtons}>
            <CustomButton
              text={Strings.formatString(Strings.label_publish_on_social, network)}
              showIcon
              iconName={network === FB ? 'facebook' : 'instagram'}
              iconSize={scale(18)}
              iconStyle={styles.icon}
              buttonStyle={looks.button}
              disabledStyle={looks.button}
              disabled={isOver}
              onPress={publishOnSocial}
            />
          </View>
        </WorkflowStep>
      )}
    </Deadline>
  )
}

const styles = ScaledSheet.create({
  offer: { marginVertical: '15@s' },
  icon: { backgroundColor: Colors.blue },
})
