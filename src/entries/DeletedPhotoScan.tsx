import { useState } from 'react'
import { ScrollView, Text, View } from 'react-native'
import { CustomButton } from '@/components/CustomButton'
import { FB, IG } from '@/core/AppConstants'
import { OneAtATime } from '@/core/OneAtATime'
import { Strings } from '@/core/Strings'
import { useLoaded } from '@/core/useLoaded'
import { confirmOrLeave, showFailure } from '@/navigation/message'
import { openUrl } from '@/navigation/openers'
import { Router } from '@/navigation/Router'
import type { SceneProps } from '@/navigation/SceneRoute'
import type { NotificationLink } from '@/notifications/records'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet, scale } from '@/theme/scale'
import { WorkflowPhotoStyle as looks } from '@/theme/sheets/WorkflowPhotoStyle'
import { CloseDisc } from './CloseDisc'
import { EntriesService } from './EntriesService'
import type { RepublishCheckRecord } from './records'
import { hasAppOf, type Network, sharePhoto } from './sharing'
import { WorkflowPhotoHeader } from './WorkflowPhotoHeader'
import { WorkflowPhotoPlaceholder } from './workflow/WorkflowPhotoPlaceholder'
import { WorkflowStep } from './workflow/WorkflowStep'

interface Props extends SceneProps {
  link: NotificationLink
}

/** The types of notifications after which an entry may be published again. */
const REPUBLISHABLE = [1, 4, 6]

const networks: Record<string, Network[]> = { [FB]: [FB], [IG]: [IG], 'Facebook e Instagram': [FB, IG] }

/** Hours until 8 a.m. tomorrow, rounded up. */
const hoursLeft = () => 32 - new Date().getHours()

/** Lets the user publish an entry again whose post was deleted on its network. */
export function DeletedPhotoScan({ link, scene }: Props) {
  const { value: check } = useLoaded(
    () => EntriesService.checkRepublishing(link.photo_id),
    () => (failure) =>
      showFailure(failure, Strings.message_error_show_republishing_photo, {
        ...confirmOrLeave(scene),
        title: Strings.label_error,
        confirmText: Strings.label_assist_group,
        onConfirm: () => {
          Router.jump('chat')
          openUrl(Strings.url_support, Strings.title_support, true)
        },
      }),
  )
  return (
    <View style={looks.mainContainer}>
      <CloseDisc onPress={scene.leave} />
      {check?.photo_id ? <DeletedEntry check={check} /> : <WorkflowPhotoPlaceholder />}
    </View>
  )
}

function DeletedEntry({ check }: { check: RepublishCheckRecord }) {
  const { photo_url, campaign_hashtag, social_name, notification_type } = check
  const [sharing] = useState(() => new OneAtATime())

  const share = (network: Network) =>
    sharing.run(async () => {
      if (await hasAppOf(network)) await sharePhoto(photo_url, campaign_hashtag, network)
    })

  return (
    <ScrollView showsVerticalScrollIndicator={false}>
      <WorkflowPhotoHeader
        headerInfo={{ url: photo_url, message: campaign_hashtag }}
        copy
        iconCopySize={scale(13)}
        iconStyle={styles.copy}
      />
      <WorkflowStep title={Strings.label_not_found} style={styles.content}>
        <Text style={[FontStyle.text_book_14, styles.time]}>
          {`${Strings.message_remaining_time}\n${Strings.formatString(Strings.label_hours_left, hoursLeft())}`}
        </Text>
        <Text style={[FontStyle.text_book_13_ls02, looks.textGray]}>
          {Strings.label_copy_description_without_editing}
        </Text>
        {REPUBLISHABLE.includes(notification_type) ? (
          <View style={looks.containerButtons}>
            {networks[social_name]?.map((network) => (
              <CustomButton
                key={network}
                text={Strings.formatString(Strings.label_publish_on_social, network)}
                onPress={() => share(network)}
              />
            ))}
          </View>
        ) : (
          <Text style={[FontStyle.text_medium_16, looks.titleStyle]}>{Strings.label_already_published}</Text>
        )}
      </WorkflowStep>
    </ScrollView>
  )
}

const styles = ScaledSheet.create({
  copy: { width: '50@s' },
  content: { paddingTop: '45@s' },
  time: { marginBottom: 20, textAlign: 'center' },
})
